import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { TouchMargin } from '@/device/TouchMargin';
import { AppText } from '@/ui/AppText';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Overlay } from './Overlay';

type Props = {
  /** Text that opens the bubble when pressed. */
  children: string;
  color?: string;
  /** Explanation in the bubble. */
  text: string;
  placement?: 'above' | 'below';
};

type Rect = { x: number; y: number; width: number; height: number };

const TOUCH_MARGIN = 10;
/** Space between the text and the bubble. */
const GAP = 10;
const EDGE_MARGIN = 16;

const measure = (view: View | null, onMeasured: (rect: Rect) => void) =>
  view?.measureInWindow((x, y, width, height) => onMeasured({ x, y, width, height }));

/** Text that opens a bubble with an explanation, aligned with the start of the text. */
export function Tooltip({ children, color, text, placement = 'below' }: Props) {
  const words = useRef<View>(null);
  const [rect, setRect] = useState<Rect>();
  const close = () => setRect(undefined);
  return (
    <>
      <Pressable
        ref={words}
        accessibilityRole="button"
        hitSlop={TOUCH_MARGIN}
        onPress={() => measure(words.current, setRect)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <TouchMargin by={TOUCH_MARGIN} />
        <ThemeAppText lineHeight={20} color={color}>
          {children}
        </ThemeAppText>
      </Pressable>
      {rect && (
        <Overlay layer="sheet" keepsKeyboard onBack={close}>
          <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={close} />
          <Bubble text={text} words={rect} placement={placement} />
        </Overlay>
      )}
    </>
  );
}

type BubbleProps = { text: string; words: Rect; placement: 'above' | 'below' };

function Bubble({ text, words, placement }: BubbleProps) {
  const layer = useRef<View>(null);
  const [screen, setScreen] = useState<Rect>();
  const start = words.x - (screen?.x ?? 0);
  const top = words.y - (screen?.y ?? 0);
  const position =
    placement === 'below'
      ? { top: top + words.height + GAP }
      : { bottom: (screen?.height ?? 0) - top + GAP };
  return (
    <View
      ref={layer}
      style={StyleSheet.absoluteFill}
      pointerEvents="none"
      onLayout={() => measure(layer.current, setScreen)}
    >
      {screen && (
        <Animated.View
          entering={FadeIn.duration(150)}
          role="tooltip"
          style={[
            styles.bubble,
            position,
            // same distance to both edges of the screen
            { left: start, maxWidth: screen.width - start - Math.max(start, EDGE_MARGIN) },
          ]}
        >
          <View style={[styles.arrow, placement === 'below' ? styles.up : styles.down]} />
          <AppText style={styles.text}>{text}</AppText>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  bubble: {
    position: 'absolute',
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.35)',
  },
  arrow: {
    position: 'absolute',
    left: 18,
    width: 12,
    height: 12,
    borderRadius: 2,
    backgroundColor: '#FFFFFF',
    transform: [{ rotate: '45deg' }],
  },
  up: { top: -5 },
  down: { bottom: -5 },
  text: { fontSize: 13, lineHeight: 22, color: COLORS.raised },
});
