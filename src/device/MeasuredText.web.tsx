import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { MeasuredTextProps } from './types';

/** Browsers send no event for the lines of a text: they are read from the page. */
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

/** A phone's font may be missing here; then the texts of the app have the system's. */
const withFallback = ({ fontFamily }: MeasuredTextProps['style']) =>
  fontFamily ? { fontFamily: `${fontFamily}, System` } : undefined;

const styles = StyleSheet.create({
  hidden: { position: 'absolute', left: -9999, top: -9999, opacity: 0 },
});
