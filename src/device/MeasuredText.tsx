import { StyleSheet, Text } from 'react-native';
import type { MeasuredTextProps } from './types/rendering';

/** Renders a text off screen and reports its size. */
export function MeasuredText({ text, width, style, onMeasured }: MeasuredTextProps) {
  return (
    <Text
      allowFontScaling={false}
      aria-hidden
      style={[styles.hidden, style, { width, minWidth: width }]}
      onTextLayout={({ nativeEvent: { lines } }) => {
        const last = lines.at(-1);
        if (last) onMeasured({ lineCount: lines.length, height: last.y + last.height });
      }}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  hidden: {
    position: 'absolute',
    left: -9999,
    top: -9999,
    opacity: 0,
    backgroundColor: 'transparent',
    includeFontPadding: false,
  },
});
