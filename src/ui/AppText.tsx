import { useEffect, useState, type Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, type TextProps } from 'react-native';
import { useRowKey } from '@/core/hooks/row-state';
import { FittingText } from '@/device/FittingText';

/** The platform's text without the system's font scaling. */
export function AppText(props: TextProps) {
  const Shown = props.adjustsFontSizeToFit ? FittingText : Text;
  return <Shown {...props} allowFontScaling={false} />;
}

export type AppTextInputProps = TextInputProps & { ref?: Ref<TextInput> };

/**
 * A field in an overlay gets its new value one commit later than its owner, and a phone would write the old
 * one over what was just typed: pinyin could not be composed, and the caret would jump. So the typed text
 * stands for that one commit.
 */
export function AppTextInput({ style, value, onChangeText, ...rest }: AppTextInputProps) {
  const [typed, setTyped] = useState<string>();
  useEffect(() => setTyped(undefined), [typed]);
  return (
    <TextInput
      // in a list, the keyboard must not go on writing into another row
      key={useRowKey()}
      {...rest}
      value={value === undefined ? undefined : (typed ?? value)}
      onChangeText={text => {
        setTyped(text);
        onChangeText?.(text);
      }}
      style={[styles.input, style]}
      allowFontScaling={false}
    />
  );
}

const styles = StyleSheet.create({
  // the caret shows where typing goes, in place of the browser's frame
  input: { outlineStyle: 'solid', outlineWidth: 0 },
});
