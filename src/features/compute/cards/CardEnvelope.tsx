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

/** The width that everything is drawn for. */
const DESIGN_WIDTH = 393;
const HEIGHT = 160;

/** How far above the header the cards may rise. */
const HEADROOM = 32;

const CARD = { width: 278, height: 182 } as const;

/** What each value comes from and goes to, and when. */
const MOVES = {
  backY: { from: 116, to: 0, delay: 140, duration: 900 },
  frontY: { from: 96, to: 0, delay: 230, duration: 840 },
  backAngle: { from: 0, to: -4.51, delay: 520, duration: 760 },
  frontAngle: { from: 0, to: 5.1, delay: 600, duration: 720 },
} as const;

const EASING = Easing.bezier(0.22, 1, 0.36, 1);

/** Runs once; whoever wants no motion sees its end. */
const useMove = (name: keyof typeof MOVES) => {
  const { from, to, delay, duration } = MOVES[name];
  const isStill = useReducedMotion();
  const value = useSharedValue<number>(isStill ? to : from);
  useEffect(() => {
    if (!isStill) value.set(withDelay(delay, withTiming(to, { duration, easing: EASING })));
  }, [isStill, value, to, delay, duration]);
  return value;
};

type MovingCardProps = {
  kind: 'back' | 'black';
  /** The upper left corner at rest. */
  left: number;
  top: number;
  /** The point that the card turns about, from its middle. */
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
  const backY = useMove('backY');
  const frontY = useMove('frontY');
  const backAngle = useMove('backAngle');
  const frontAngle = useMove('frontAngle');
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
        <EnvelopeFront />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { position: 'absolute', left: 0, width: DESIGN_WIDTH, height: HEIGHT + HEADROOM },
  card: { position: 'absolute', ...CARD },
});
