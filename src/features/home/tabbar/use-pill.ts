import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { edgeSprings, HIGHLIGHT_WIDTH, placePill } from './pill';

const RADIUS = 32;
const MARGIN = 4;

/** Animated highlight behind the focused tab. Both edges move with their own spring. */
export function usePill(index: number, count: number) {
  const [rowWidth, setRowWidth] = useState(0);
  const previous = useRef(0);
  const animatedLeft = useSharedValue(MARGIN);
  const animatedRight = useSharedValue(MARGIN + HIGHLIGHT_WIDTH);
  const itemWidthVal = useSharedValue(HIGHLIGHT_WIDTH);
  const animatedScale = useSharedValue(1);

  useEffect(() => {
    if (rowWidth === 0 || count === 0) return;
    const { left, right, width } = placePill(rowWidth, count, index);
    const steps = index - previous.current;
    const springs = edgeSprings(steps);
    previous.current = index;
    // starts all animations in the same frame, even if React is slow to render the new tab
    scheduleOnUI(() => {
      'worklet';
      itemWidthVal.set(width);
      animatedLeft.set(withSpring(left, springs.left));
      animatedRight.set(withSpring(right, springs.right));
      if (steps === 0) return;
      animatedScale.set(
        withSequence(
          withTiming(0.75, { duration: 150 }),
          withSpring(1, { mass: 0.8, damping: 10, stiffness: 200 }),
        ),
      );
    });
  }, [rowWidth, count, index, itemWidthVal, animatedLeft, animatedRight, animatedScale]);

  // scales the pill instead of resizing it, which would cost a layout per frame; radius and border are
  // corrected for the scale
  const pillStyle = useAnimatedStyle(() => {
    const width = itemWidthVal.get();
    const stretched = animatedRight.get() - animatedLeft.get();
    const stretchRatio = stretched / width;
    const look = stretchRatio > 0 ? stretchRatio : 1;
    return {
      width,
      borderRadius: RADIUS / look,
      borderWidth: 1 / look,
      transform: [
        { translateX: animatedLeft.get() + (stretched - width) / 2 },
        { scaleX: stretchRatio },
        { scaleY: animatedScale.get() * Math.max(0.8, 1 - (stretchRatio - 1) * 0.5) },
      ],
    };
  });

  const handleTabbarLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width } = nativeEvent.layout;
    if (width > 0) setRowWidth(width);
  };

  return { pillStyle, handleTabbarLayout };
}
