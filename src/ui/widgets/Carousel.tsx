import { createContext, use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useDerivedValue,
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
  /** Drag distance from one card to the next, in points. */
  step: number;
  /**
   * Worklet that returns the style of a card. `away` is its offset from the selected card: 0 for the
   * selected one, -1 for its left neighbour, fractions while moving. `isBack` is true while the cards
   * move back from their last resting position.
   */
  look: (away: number, isBack: boolean) => ViewStyle;
  /** Continues with the first card after the last one. */
  loop?: boolean;
  /** Number of cards to the left of the selected one in a loop. Default: half of them. */
  before?: number;
  /** Index of the selected card. */
  index?: number;
  onChange?: (index: number) => void;
  /** Interval at which the next card is selected automatically, in milliseconds. */
  autoplay?: number;
  /** Distance before a touch counts as a drag, in points. */
  slop?: number;
  vertical?: boolean;
  settle?: WithSpringConfig;
  style?: StyleProp<ViewStyle>;
};

const SETTLE: WithSpringConfig = { stiffness: 180, damping: 26, mass: 1 };

/** Takes about one second and slows down towards the end. For large cards. */
export const SLOW_SETTLE: WithSpringConfig = { duration: 1000 / 1.5, dampingRatio: 1 };

/** How far ahead the speed at release is projected to choose the next card, in seconds. */
const MOMENTUM_S = 0.15;

/** Shorter loops render each card twice. Otherwise a card would visibly jump from one end to the other. */
const MIN_LOOP_LENGTH = 4;

/** Shortest offset to a card in a loop of `count` cards, with at most `before` cards on the left. */
const wrap = (away: number, count: number, before = count / 2) => {
  'worklet';
  const rest = ((away % count) + count) % count;
  return rest > count - before ? rest - count : rest;
};

/**
 * Whether a card that is rendered twice is closer to the selected one than its copy. At equal distance,
 * it is the one on the right.
 */
const isNearest = (away: number, count: number) =>
  Math.abs(wrap(away - 0.25, 2 * count)) < count / 2;

/** Cards that move with the finger and snap into place one by one. `look` defines their style. */
export function Carousel<Item>(props: Props<Item>) {
  const { items, step, look, loop = false, onChange, autoplay, vertical, style } = props;
  const { index = 0, settle = SETTLE, slop = 8 } = props;
  const count = items.length;
  const copies = loop && count > 1 && count < MIN_LOOP_LENGTH ? 2 : 1;
  const cards = Array.from({ length: copies }, () => items).flat();
  const position = useSharedValue(index);
  const start = useSharedValue(index);
  const isDragging = useSharedValue(false);
  /** Last resting position. */
  const origin = useSharedValue(index);
  /** Drag distance before the cards started to move. */
  const lead = useSharedValue(0);

  /** Index of the selected card, counting copies. */
  const [chosen, setChosen] = useState(index);

  const select = (place: number) => {
    setChosen(place);
    onChange?.(((place % count) + count) % count);
  };

  const follow = useEffectEvent(() => {
    const away = loop ? wrap(index - position.get(), count) : index - position.get();
    if (!count || Math.abs(away) <= 0.5) return;
    position.set(withSpring(position.get() + away, settle));
    setChosen(Math.round(position.get() + away));
  });
  useEffect(() => follow(), [index, count]);

  const next = useEffectEvent(() => {
    if (isDragging.get() || count < 2) return;
    const place = Math.round(position.get()) + 1;
    const target = loop || place < count ? place : 0;
    position.set(withSpring(target, settle));
    select(target);
  });
  useEffect(() => {
    if (!autoplay) return undefined;
    const timer = setInterval(() => next(), autoplay);
    return () => clearInterval(timer);
  }, [autoplay]);

  const swipe = Gesture.Pan()
    .enabled(count > 1)
    .onStart(({ translationX, translationY }) => {
      cancelAnimation(position);
      start.set(position.get());
      // keeps the direction of cards that are caught while moving
      if (Math.abs(position.get() - origin.get()) > 0.98) origin.set(Math.round(position.get()));
      lead.set(Math.min(slop, Math.max(-slop, vertical ? translationY : translationX)));
      isDragging.set(true);
    })
    .onUpdate(({ translationX, translationY }) => {
      const distance = (vertical ? translationY : translationX) - lead.get();
      const free = start.get() - distance / step;
      if (loop) return position.set(free);
      const inside = Math.min(count - 1, Math.max(0, free));
      return position.set(inside + (free - inside) / 3);
    })
    .onEnd(drag => {
      const { x, y } = speedAtRelease(drag);
      const speed = (vertical ? y : x) / step;
      const from = Math.round(start.get());
      // a swipe moves by one card at most
      const near = Math.min(
        from + 1,
        Math.max(from - 1, Math.round(position.get() - speed * MOMENTUM_S)),
      );
      const target = loop ? near : Math.min(count - 1, Math.max(0, near));
      position.set(withSpring(target, settle));
      if (target !== from) scheduleOnRN(select, target);
    })
    .onFinalize(() => isDragging.set(false));
  const directed = vertical
    ? swipe.activeOffsetY([-slop, slop]).failOffsetX([-12, 12])
    : swipe.activeOffsetX([-slop, slop]).failOffsetY([-12, 12]);

  return (
    // lets drags in the other direction scroll the page in browsers
    <GestureDetector gesture={directed} touchAction={vertical ? 'pan-x' : 'pan-y'}>
      <View style={style}>
        {cards.map((item, place) => (
          <Card
            key={`${place < count ? '' : 'again '}${props.keyOf(item)}`}
            {...{ place, position, origin, look }}
            count={loop ? cards.length : 0}
            before={props.before}
            isCopy={copies > 1 && !isNearest(place - chosen, count)}
          >
            {props.renderItem(item, place % count)}
          </Card>
        ))}
      </View>
    </GestureDetector>
  );
}

type CardProps = {
  place: number;
  position: SharedValue<number>;
  origin: SharedValue<number>;
  look: Props<unknown>['look'];
  /** 0 if the cards don't loop. */
  count: number;
  before?: number;
  /** Hides the card from screen readers, which would otherwise read it twice. */
  isCopy: boolean;
  children: ReactNode;
};

const CardOffset = createContext<SharedValue<number> | undefined>(undefined);

function Card(props: CardProps) {
  const { place, position, origin, look, count, before, isCopy, children } = props;
  const away = useDerivedValue(() => {
    const free = place - position.get();
    return count ? wrap(free, count, before) : free;
  });
  const shown = useAnimatedStyle(() => look(away.get(), position.get() < origin.get()) as object);
  return (
    <CardOffset value={away}>
      <Animated.View style={[styles.card, shown]} aria-hidden={isCopy}>
        {children}
      </Animated.View>
    </CardOffset>
  );
}

/**
 * Animated style for a part of a card. `look` is a worklet that gets the card's offset, as in `Carousel`.
 */
export const useCardLook = (look: (away: number) => ViewStyle) => {
  const away = use(CardOffset);
  return useAnimatedStyle(() => look(away?.get() ?? 0) as object);
};

const styles = StyleSheet.create({ card: { position: 'absolute' } });
