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
  /** Points that a finger goes from one card to the next. */
  step: number;
  /**
   * Worklet. How a card looks that stands so many cards to the right of the chosen one: 0 for the chosen,
   * -1 for its left neighbour, and everything between while it moves. `isBack` says that the cards move back
   * from where they last stood still.
   */
  look: (away: number, isBack: boolean) => ViewStyle;
  /** After the last card comes the first. */
  loop?: boolean;
  /** Cards of a loop that stand to the left of the chosen one; half of them by default. */
  before?: number;
  /** The card on show. */
  index?: number;
  onChange?: (index: number) => void;
  /** Milliseconds after which the next card comes by itself. */
  autoplay?: number;
  /** Points that a finger goes before the cards follow it. */
  slop?: number;
  vertical?: boolean;
  settle?: WithSpringConfig;
  style?: StyleProp<ViewStyle>;
};

const SETTLE: WithSpringConfig = { stiffness: 180, damping: 26, mass: 1 };
/** Seconds for which the movement of the finger goes on. */
const MOMENTUM_S = 0.15;

/** A loop of fewer cards would let one jump from end to end in sight, so it has each of them twice. */
const FEWEST_OF_LOOP = 4;

/** The way round to a card, in cards: to the left for so many `before` the chosen one. */
const wrap = (away: number, count: number, before = count / 2) => {
  'worklet';
  const rest = ((away % count) + count) % count;
  return rest > count - before ? rest - count : rest;
};

/** Whether a card that is there twice stands nearer to the chosen one than its copy, or as near and to its right. */
const isNearest = (away: number, count: number) =>
  Math.abs(wrap(away - 0.25, 2 * count)) < count / 2;

/** Cards that follow the finger and settle one by one, each with a look of its own. */
export function Carousel<Item>(props: Props<Item>) {
  const { items, step, look, loop = false, onChange, autoplay, vertical, style } = props;
  const { index = 0, settle = SETTLE, slop = 8 } = props;
  const count = items.length;
  const copies = loop && count > 1 && count < FEWEST_OF_LOOP ? 2 : 1;
  const cards = Array.from({ length: copies }, () => items).flat();
  const position = useSharedValue(index);
  const start = useSharedValue(index);
  const held = useSharedValue(false);
  /** Where the cards last stood still. */
  const origin = useSharedValue(index);
  /** What the finger went before they followed it. */
  const lead = useSharedValue(0);

  /** The place of the chosen card among all, copies included. */
  const [chosen, setChosen] = useState(index);

  const tell = (place: number) => {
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
    .onStart(({ translationX, translationY }) => {
      cancelAnimation(position);
      start.set(position.get());
      // cards that are caught on their way keep their direction
      if (Math.abs(position.get() - origin.get()) > 0.98) origin.set(Math.round(position.get()));
      lead.set(Math.min(slop, Math.max(-slop, vertical ? translationY : translationX)));
      held.set(true);
    })
    .onUpdate(({ translationX, translationY }) => {
      const way = (vertical ? translationY : translationX) - lead.get();
      const free = start.get() - way / step;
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
    ? swipe.activeOffsetY([-slop, slop]).failOffsetX([-12, 12])
    : swipe.activeOffsetX([-slop, slop]).failOffsetY([-12, 12]);

  return (
    // in a browser, a drag the other way scrolls the page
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
  /** 0 for a row with two ends. */
  count: number;
  before?: number;
  /** It can be touched, but screen readers would read it twice. */
  isCopy: boolean;
  children: ReactNode;
};

const CardPlace = createContext<SharedValue<number> | undefined>(undefined);

function Card(props: CardProps) {
  const { place, position, origin, look, count, before, isCopy, children } = props;
  const away = useDerivedValue(() => {
    const free = place - position.get();
    return count ? wrap(free, count, before) : free;
  });
  const shown = useAnimatedStyle(() => look(away.get(), position.get() < origin.get()) as object);
  return (
    <CardPlace value={away}>
      <Animated.View style={[styles.card, shown]} aria-hidden={isCopy}>
        {children}
      </Animated.View>
    </CardPlace>
  );
}

/** For a part of a card that moves by itself: its look, a worklet of the card's place as above. */
export const useCardLook = (look: (away: number) => ViewStyle) => {
  const away = use(CardPlace);
  return useAnimatedStyle(() => look(away?.get() ?? 0) as object);
};

const styles = StyleSheet.create({ card: { position: 'absolute' } });
