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
/** Distance before a touch counts as a swipe, in points. */
const SLOP = 12;
/** How far ahead the speed at release is projected to choose the next page, in seconds. */
const MOMENTUM_S = 0.15;

type Props = {
  /** Index among the rendered pages; `null` and `false` children don't count. */
  currentIndex: number;
  /** Enables swiping; called with the index of the new page. */
  onSwipe?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Shows one page at a time and slides between them. All pages stay mounted. */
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
      {pages.map((page, index) => (
        <Page key={index} {...{ index, position, width }} current={index === currentIndex}>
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

/** Moves the pages with the finger and snaps to a page on release. */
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
      // a swipe moves by one page at most
      const next = clamp(clamp(goal, currentIndex - 1, currentIndex + 1), 0, last);
      position.set(withSpring(next, SLIDE));
      if (next !== currentIndex) scheduleOnRN(onSwipe, next);
    });
  return (
    // lets vertical drags scroll the page in browsers
    <GestureDetector gesture={gesture} touchAction="pan-y">
      {children}
    </GestureDetector>
  );
}

type PageProps = {
  index: number;
  position: SharedValue<number>;
  width: number;
  current: boolean;
  children: ReactNode;
};

function Page({ index, position, width, current, children }: PageProps) {
  const slide = useAnimatedStyle(() => {
    const away = index - position.get();
    return {
      transform: [{ translateX: away * width }],
      // until the width is known, all pages overlap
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
