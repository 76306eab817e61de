import { Children, useEffect, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  clamp,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';
import { reachable } from '@/ui/reachable';

const SLIDE = { stiffness: 260, damping: 33, mass: 1 };
/** Points that a finger goes before the pages follow it. */
const SLOP = 12;
/** Seconds for which the movement of the finger goes on. */
const MOMENTUM_S = 0.15;

type Props = {
  /** Counts only the pages that are there. */
  currentIndex: number;
  /** When given, a finger turns the pages, too: it is told the page that comes. */
  onSwipe?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  /** A page that is left out takes no place. */
  children: ReactNode;
};

/** Shows one of its pages, and slides to another. All of them stay alive. */
export function PageSlider({ currentIndex, onSwipe, style, children }: Props) {
  const [width, setWidth] = useState(0);
  const position = useSharedValue(currentIndex);
  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      position.set(withSpring(currentIndex, SLIDE));
    });
  }, [currentIndex, position]);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  const pages = Children.toArray(children);
  const frame = (
    <View style={[styles.frame, style]} onLayout={measure}>
      {pages.map((page, place) => (
        <Page key={place} {...{ place, position, width }} current={place === currentIndex}>
          {page}
        </Page>
      ))}
    </View>
  );
  if (!onSwipe) return frame;
  return (
    <Swipe {...{ currentIndex, position, width, onSwipe }} last={pages.length - 1}>
      {frame}
    </Swipe>
  );
}

type SwipeProps = Required<Pick<Props, 'currentIndex' | 'onSwipe'>> & {
  position: SharedValue<number>;
  width: number;
  last: number;
  children: ReactNode;
};

/** The pages follow the finger, and settle on the next one or where they were. */
function Swipe({ currentIndex, position, width, last, onSwipe, children }: SwipeProps) {
  const start = useSharedValue(0);
  const gesture = Gesture.Pan()
    .enabled(width > 0 && last > 0)
    .maxPointers(1)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onStart(({ translationX }) => {
      cancelAnimation(position);
      start.set(position.get() + clamp(translationX, -SLOP, SLOP) / width);
    })
    .onUpdate(({ translationX }) => {
      position.set(clamp(start.get() - translationX / width, 0, last));
    })
    .onEnd(drag => {
      const goal = Math.round(position.get() - (speedAtRelease(drag).x * MOMENTUM_S) / width);
      // one swipe, one page
      const next = clamp(clamp(goal, currentIndex - 1, currentIndex + 1), 0, last);
      position.set(withSpring(next, SLIDE));
      if (next !== currentIndex) scheduleOnRN(onSwipe, next);
    });
  return (
    // in a browser, a drag up or down scrolls the page
    <GestureDetector gesture={gesture} touchAction="pan-y">
      {children}
    </GestureDetector>
  );
}

type PageProps = {
  place: number;
  position: SharedValue<number>;
  width: number;
  current: boolean;
  children: ReactNode;
};

function Page({ place, position, width, current, children }: PageProps) {
  const slide = useAnimatedStyle(() => {
    const away = place - position.get();
    return {
      transform: [{ translateX: away * width }],
      // before the first layout every page lies at the same place
      opacity: width > 0 || away === 0 ? 1 : 0,
    };
  });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, slide]} {...reachable(current)}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
