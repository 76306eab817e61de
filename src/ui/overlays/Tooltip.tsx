import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { TouchMargin } from '@/device/TouchMargin';
import { AppText } from '@/ui/AppText';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Overlay } from './Overlay';

type Props = {
  /** The words that can be pressed. */
  children: string;
  color?: string;
  /** What they explain; a line break begins another paragraph. */
  text: string;
  placement?: 'above' | 'below';
};

type Place = { x: number; y: number; width: number; height: number };

const TOUCH_MARGIN = 10;
/** Between the words and the bubble, and between the bubble and the edge of the screen. */
const GAP = 10;
const MARGIN = 16;

const measure = (view: View | null, take: (place: Place) => void) =>
  view?.measureInWindow((x, y, width, height) => take({ x, y, width, height }));

/** Words that explain something in a light bubble, aligned to their start. */
export function Tooltip({ children, color, text, placement = 'below' }: Props) {
  const words = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  const close = () => setPlace(undefined);
  return (
    <>
      <Pressable
        ref={words}
        accessibilityRole="button"
        hitSlop={TOUCH_MARGIN}
        onPress={() => measure(words.current, setPlace)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <TouchMargin by={TOUCH_MARGIN} />
        <ThemeAppText lineHeight={20} color={color}>
          {children}
        </ThemeAppText>
      </Pressable>
      {place && (
        <Overlay layer="sheet" onBack={close}>
          <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={close} />
          <Bubble text={text} words={place} placement={placement} />
        </Overlay>
      )}
    </>
  );
}

type BubbleProps = { text: string; words: Place; placement: 'above' | 'below' };

function Bubble({ text, words, placement }: BubbleProps) {
  const layer = useRef<View>(null);
  const [screen, setScreen] = useState<Place>();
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
            // it ends with the column that its words begin
            { left: start, maxWidth: screen.width - start - Math.max(start, MARGIN) },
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
