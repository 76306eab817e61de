import { useEffect, useRef, useState, type Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, type TextProps } from 'react-native';
import { withDecimalPoint } from '@/core/formats/numbers';
import { useRowKey } from '@/core/hooks/row-state';
import { FittingText } from '@/device/FittingText';

/** React Native's `Text` without the system's font scaling. */
export function AppText(props: TextProps) {
  const TextComponent = props.adjustsFontSizeToFit ? FittingText : Text;
  return <TextComponent {...props} allowFontScaling={false} />;
}

export type AppTextInputProps = TextInputProps & { ref?: Ref<TextInput> };

/**
 * Keeps the typed text for one more commit. In an overlay the new `value` arrives one commit late, and a
 * phone would overwrite the typed text with the old value: pinyin input would break, and the caret would
 * jump.
 *
 * A comma typed on the decimal keyboard is passed on as a decimal point.
 */
export function AppTextInput({ style, value, onChangeText, ...rest }: AppTextInputProps) {
  const [typed, setTyped] = useState<string>();
  useEffect(() => setTyped(undefined), [typed]);
  const last = useRef<string>(undefined);
  const read = (text: string) => {
    const isDecimal = rest.keyboardType === 'decimal-pad' || rest.inputMode === 'decimal';
    last.current = isDecimal ? withDecimalPoint(text, last.current) : text;
    return last.current;
  };
  return (
    <TextInput
      // remounts when a list recycles the row, so that typing doesn't continue in another record
      key={useRowKey()}
      {...rest}
      value={value === undefined ? undefined : (typed ?? value)}
      onChangeText={input => {
        const text = read(input);
        setTyped(text);
        onChangeText?.(text);
      }}
      style={[styles.input, style]}
      allowFontScaling={false}
    />
  );
}

const styles = StyleSheet.create({
  // no focus outline in browsers: the caret shows the focus
  input: { outlineStyle: 'solid', outlineWidth: 0 },
});
