import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { MeasuredTextProps } from './types/rendering';

/** Reads the lines from the DOM, as react-native-web never fires `onTextLayout`. */
export function MeasuredText({ text, width, style, onMeasured }: MeasuredTextProps) {
  const element = useRef<Text>(null);

  const measure = useEffectEvent(() => {
    const laidOut: unknown = element.current;
    if (!(laidOut instanceof HTMLElement)) return;
    const content = document.createRange();
    content.selectNodeContents(laidOut);
    const lines = new Set(Array.from(content.getClientRects(), ({ top }) => Math.round(top)));
    const { height } = laidOut.getBoundingClientRect();
    if (lines.size > 0) onMeasured({ lineCount: lines.size, height });
  });
  useLayoutEffect(() => measure(), [text, width]);

  return (
    <Text ref={element} aria-hidden style={[style, withFallback(style), styles.hidden, { width }]}>
      {text}
    </Text>
  );
}

/** Falls back to the system font where the browser lacks a phone's font. */
const withFallback = ({ fontFamily }: MeasuredTextProps['style']) =>
  fontFamily ? { fontFamily: `${fontFamily}, System` } : undefined;

const styles = StyleSheet.create({
  hidden: { position: 'absolute', left: -9999, top: -9999, opacity: 0 },
});
