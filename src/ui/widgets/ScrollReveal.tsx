import type { PropsWithChildren } from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  measure,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

export type RevealPreset =
  | 'slideUp'
  | 'slideDown'
  | 'slideLeft'
  | 'slideRight'
  | 'fade'
  | 'zoomIn'
  | 'zoomOut'
  | 'flip'
  | 'bounce';

type SpringConfig = { damping?: number; stiffness?: number; mass?: number };

type Props = PropsWithChildren<{
  /** Scroll position of the page, set by its scroll handler. */
  scrollY: SharedValue<number>;
  preset?: RevealPreset;
  /** Distance of the slide animations, in points. */
  distance?: number;
  /** How far the top of the block must be above the bottom of the screen to start, in points. */
  visibleOffset?: number;
  /** Delay before the animation, in milliseconds. */
  delay?: number;
  animationDuration?: number;
  useSpring?: boolean;
  springConfig?: SpringConfig;
  /** Needed if the block is not a direct child of the scrolled content. */
  useAbsoluteMeasure?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
}>;

/** Transform of a block during its animation. */
const transformOf = (preset: RevealPreset, progress: number, distance: number) => {
  'worklet';
  const between = (start: number, end: number) =>
    interpolate(progress, [0, 1], [start, end], Extrapolation.CLAMP);
  switch (preset) {
    case 'slideUp':
      return [{ translateY: between(distance, 0) }];
    case 'slideDown':
      return [{ translateY: between(-distance, 0) }];
    case 'slideLeft':
      return [{ translateX: between(distance, 0) }];
    case 'slideRight':
      return [{ translateX: between(-distance, 0) }];
    case 'zoomIn':
      return [{ scale: between(0.6, 1) }];
    case 'zoomOut':
      return [{ scale: between(1.15, 1) }];
    case 'flip':
      return [{ rotateX: `${between(90, 0)}deg` }];
    case 'bounce': {
      const scales = [0.3, 1.1, 0.9, 1];
      return [{ scale: interpolate(progress, [0, 0.5, 0.8, 1], scales, Extrapolation.CLAMP) }];
    }
    default:
      return [];
  }
};

const UNKNOWN = -1;

/** Hides a block of a scrolling page until it becomes visible, then animates it once. */
export function ScrollReveal(props: Props) {
  const { scrollY, preset = 'slideUp', distance = 50, visibleOffset = 100, delay = 0 } = props;
  const { animationDuration = 800, useSpring = false, useAbsoluteMeasure = false } = props;
  const { height: screenHeight } = useWindowDimensions();
  const block = useAnimatedRef<Animated.View>();
  const layoutY = useSharedValue(UNKNOWN);
  const isReady = useSharedValue(false);
  const hasAnimated = useSharedValue(false);
  const progress = useSharedValue(0);
  const { springConfig } = props;
  const spring = { damping: springConfig ? 8 : 15, stiffness: 100, mass: 1, ...springConfig };

  const onLayout = (event: LayoutChangeEvent) => {
    if (!useAbsoluteMeasure) layoutY.set(event.nativeEvent.layout.y);
    isReady.set(true);
    props.onLayout?.(event);
  };

  useAnimatedReaction(
    () => ({ scrolled: scrollY.get(), top: layoutY.get(), ready: isReady.get() }),
    ({ scrolled, top, ready }) => {
      if (hasAnimated.get() || !ready) return;
      let y = top;
      if (useAbsoluteMeasure && y === UNKNOWN) {
        const place = measure(block);
        if (place) {
          y = place.pageY + scrolled;
          layoutY.set(y);
        }
      }
      if (y === UNKNOWN || scrolled + screenHeight <= y + visibleOffset) return;
      hasAnimated.set(true);
      progress.set(
        withDelay(
          delay,
          useSpring
            ? withSpring(1, spring)
            : withTiming(1, { duration: animationDuration, easing: Easing.out(Easing.cubic) }),
        ),
      );
    },
  );

  const entrance = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: transformOf(preset, progress.get(), distance),
  }));

  return (
    <Animated.View ref={block} onLayout={onLayout} style={[props.style, entrance]}>
      {props.children}
    </Animated.View>
  );
}
