import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
  type WithSpringConfig,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';

type Props<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item, place: number) => ReactNode;
  /** Points that a finger goes from one card to the next. */
  step: number;
  /**
   * Worklet. How a card looks that stands so many cards to the right of the chosen one: 0 for the chosen,
   * -1 for its left neighbour, and everything between while it moves.
   */
  look: (away: number) => ViewStyle;
  /** After the last card comes the first. */
  loop?: boolean;
  /** The card on show. */
  index?: number;
  onChange?: (index: number) => void;
  /** Milliseconds after which the next card comes by itself. */
  autoplay?: number;
  vertical?: boolean;
  settle?: WithSpringConfig;
  style?: StyleProp<ViewStyle>;
};

const SETTLE: WithSpringConfig = { stiffness: 180, damping: 26, mass: 1 };
/** Seconds for which the movement of the finger goes on. */
const MOMENTUM_S = 0.15;

/** The shortest way round, in cards. */
const wrap = (away: number, count: number) => {
  'worklet';
  const rest = ((away % count) + count) % count;
  return rest > count / 2 ? rest - count : rest;
};

/** Cards that follow the finger and settle one by one, each with a look of its own. */
export function Carousel<Item>(props: Props<Item>) {
  const { items, step, look, loop = false, onChange, autoplay, vertical, style } = props;
  const { index = 0, settle = SETTLE } = props;
  const count = items.length;
  const position = useSharedValue(index);
  const start = useSharedValue(index);
  const held = useSharedValue(false);

  const tell = (place: number) => onChange?.(((place % count) + count) % count);

  const follow = useEffectEvent(() => {
    const away = loop ? wrap(index - position.get(), count) : index - position.get();
    if (count && Math.abs(away) > 0.5) position.set(withSpring(position.get() + away, settle));
  });
  useEffect(() => follow(), [index, count]);

  const next = useEffectEvent(() => {
    if (held.get() || count < 2) return;
    const place = Math.round(position.get()) + 1;
    const target = loop || place < count ? place : 0;
    position.set(withSpring(target, settle));
    tell(target);
  });
  useEffect(() => {
    if (!autoplay) return undefined;
    const timer = setInterval(() => next(), autoplay);
    return () => clearInterval(timer);
  }, [autoplay]);

  const swipe = Gesture.Pan()
    .enabled(count > 1)
    .onStart(() => {
      cancelAnimation(position);
      start.set(position.get());
      held.set(true);
    })
    .onUpdate(({ translationX, translationY }) => {
      const free = start.get() - (vertical ? translationY : translationX) / step;
      if (loop) return position.set(free);
      const inside = Math.min(count - 1, Math.max(0, free));
      return position.set(inside + (free - inside) / 3);
    })
    .onEnd(drag => {
      const { x, y } = speedAtRelease(drag);
      const speed = (vertical ? y : x) / step;
      const from = Math.round(start.get());
      // one swipe, one card
      const near = Math.min(
        from + 1,
        Math.max(from - 1, Math.round(position.get() - speed * MOMENTUM_S)),
      );
      const target = loop ? near : Math.min(count - 1, Math.max(0, near));
      position.set(withSpring(target, settle));
      if (target !== from) scheduleOnRN(tell, target);
    })
    .onFinalize(() => held.set(false));
  const directed = vertical
    ? swipe.activeOffsetY([-8, 8]).failOffsetX([-12, 12])
    : swipe.activeOffsetX([-8, 8]).failOffsetY([-12, 12]);

  return (
    <GestureDetector gesture={directed}>
      <View style={style}>
        {items.map((item, place) => (
          <Card key={props.keyOf(item)} {...{ place, position, look }} count={loop ? count : 0}>
            {props.renderItem(item, place)}
          </Card>
        ))}
      </View>
    </GestureDetector>
  );
}

type CardProps = {
  place: number;
  position: SharedValue<number>;
  look: (away: number) => ViewStyle;
  /** 0 for a row with two ends. */
  count: number;
  children: ReactNode;
};

function Card({ place, position, look, count, children }: CardProps) {
  const shown = useAnimatedStyle(() => {
    const away = place - position.get();
    return look(count ? wrap(away, count) : away) as object;
  });
  return <Animated.View style={[styles.card, shown]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ card: { position: 'absolute' } });
