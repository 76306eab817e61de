import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { CardPicture, EnvelopeBack, EnvelopeFront } from './card-pictures';

/** Window width that all sizes here refer to. The scene is scaled to the actual width. */
const DESIGN_WIDTH = 393;
const HEIGHT = 160;

/** Space above the envelope's area that the cards may extend into. */
const HEADROOM = 32;

const CARD = { width: 278, height: 182 } as const;

/** Start value, end value and timing of each animation, in ms. */
const ANIMATIONS = {
  backY: { from: 116, to: 0, delay: 140, duration: 900 },
  frontY: { from: 96, to: 0, delay: 230, duration: 840 },
  backAngle: { from: 0, to: -4.51, delay: 520, duration: 760 },
  frontAngle: { from: 0, to: 5.1, delay: 600, duration: 720 },
} as const;

const EASING = Easing.bezier(0.22, 1, 0.36, 1);

/** Plays an animation once. With reduced motion, shows its end state. */
const useAnimation = (name: keyof typeof ANIMATIONS) => {
  const { from, to, delay, duration } = ANIMATIONS[name];
  const reducesMotion = useReducedMotion();
  const value = useSharedValue<number>(reducesMotion ? to : from);
  useEffect(() => {
    if (!reducesMotion) value.set(withDelay(delay, withTiming(to, { duration, easing: EASING })));
  }, [reducesMotion, value, to, delay, duration]);
  return value;
};

type MovingCardProps = {
  kind: 'back' | 'black';
  /** Final position of the top left corner. */
  left: number;
  top: number;
  /** Horizontal distance of the rotation's pivot from the centre of the card. */
  pivotX: number;
  y: SharedValue<number>;
  angle: SharedValue<number>;
};

function MovingCard({ kind, left, top, pivotX, y, angle }: MovingCardProps) {
  const move = useAnimatedStyle(() => ({
    transform: [
      { translateY: y.get() },
      { translateX: pivotX },
      { rotate: `${angle.get()}deg` },
      { translateX: -pivotX },
    ],
  }));
  return (
    <Animated.View style={[styles.card, { left, top: top + HEADROOM }, move]}>
      <CardPicture kind={kind} />
    </Animated.View>
  );
}

/** Two cards that rise out of an envelope and tilt apart. */
export function CardEnvelope({ width }: { width: number }) {
  const backY = useAnimation('backY');
  const frontY = useAnimation('frontY');
  const backAngle = useAnimation('backAngle');
  const frontAngle = useAnimation('frontAngle');
  const scale = width / DESIGN_WIDTH;
  return (
    <View
      style={{ width, height: HEIGHT * scale }}
      pointerEvents="none"
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      <View
        style={[
          styles.scene,
          { transform: [{ scale }], transformOrigin: '0 0', top: -HEADROOM * scale },
        ]}
      >
        <EnvelopeBack />
        <View style={styles.cards}>
          <MovingCard
            kind="back"
            left={61.28}
            top={-1.5}
            pivotX={CARD.width / 2 + 11}
            y={backY}
            angle={backAngle}
          />
          <MovingCard
            kind="black"
            left={45.59}
            top={29.14}
            pivotX={0}
            y={frontY}
            angle={frontAngle}
          />
        </View>
        <EnvelopeFront />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { position: 'absolute', left: 0, width: DESIGN_WIDTH, height: HEIGHT + HEADROOM },
  // ends where the envelope starts to fade into the page
  cards: { position: 'absolute', width: DESIGN_WIDTH, height: 220, overflow: 'hidden' },
  card: { position: 'absolute', ...CARD },
});
