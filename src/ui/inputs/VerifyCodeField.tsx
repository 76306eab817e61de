import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextInput,
  type ViewStyle,
} from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { useTranslation } from '@/localisation/i18n';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppText';
import { cellAt, cellSize, cleanCode } from './code-cells';
import { CodeCell } from './CodeCell';

export type VerifyCodeFieldHandle = { focus: () => void };

type Props = Omit<AppTextInputProps, 'ref' | 'value' | 'onChangeText' | 'style'> & {
  ref?: Ref<VerifyCodeFieldHandle>;
  code: string;
  setCode: (code: string) => void;
  /** Called after each change that completes the code. */
  onComplete: (code: string) => void;
  cellCount?: number;
  gap?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Field for a verification code, with one cell per digit. Supports paste and autofill. */
export function VerifyCodeField(props: Props) {
  const { ref, code, setCode, onComplete, cellCount = 6, gap = 6, containerStyle, ...rest } = props;
  const { t } = useTranslation('register');
  const [width, setWidth] = useState(0);
  const [focused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const size = cellSize(width, cellCount, gap);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));

  useEffect(() => {
    if (code.length >= cellCount) input.current?.blur();
  }, [code, cellCount]);

  const change = (text: string) => {
    const typed = cleanCode(text, cellCount);
    setCode(typed);
    if (typed.length === cellCount) onComplete(typed);
  };

  /** Deletes the tapped digit and those after it, so that typing continues there. */
  const tap = ({ nativeEvent }: GestureResponderEvent) => {
    const cell = cellAt(nativeEvent.locationX, size, gap);
    if (cell < code.length) setCode(code.slice(0, cell));
  };

  return (
    <View
      style={[styles.container, containerStyle]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
    >
      {width > 0 && (
        <>
          <View style={[styles.cells, { gap }]} aria-hidden>
            {Array.from({ length: cellCount }, (_, place) => (
              <CodeCell
                key={`${cellCount}/${place}`}
                digit={code[place]}
                size={size}
                caret={focused && place === code.length}
              />
            ))}
          </View>
          <AppTextInput
            ref={input}
            accessibilityLabel={t('errors.verifyCode')}
            keyboardType="number-pad"
            textContentType="oneTimeCode"
            autoComplete="sms-otp"
            {...rest}
            caretHidden
            value={code}
            onChangeText={change}
            onFocus={event => {
              setFocused(true);
              rest.onFocus?.(event);
            }}
            onPress={tap}
            // browsers don't support `onPress` on inputs
            onStartShouldSetResponder={() => true}
            onResponderRelease={tap}
            onBlur={event => {
              setFocused(false);
              rest.onBlur?.(event);
            }}
            // browsers put the caret before the digits if the tap is above their line
            style={[styles.input, browserStyle({ lineHeight: `${size}px` })]}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%' },
  cells: { flexDirection: 'row' },
  // a tiny font keeps the caret behind the last digit, wherever the field is tapped; iPhones ignore taps on
  // views with an opacity of 0.01 or less
  input: { ...StyleSheet.absoluteFill, padding: 0, fontSize: 1, opacity: 0.02 },
});
