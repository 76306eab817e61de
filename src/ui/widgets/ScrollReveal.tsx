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
  /** How far the page has scrolled, written by its scroll handler. */
  scrollY: SharedValue<number>;
  preset?: RevealPreset;
  /** Travel of the slides. */
  distance?: number;
  /** How far the top of the block must have come above the bottom of the screen. */
  visibleOffset?: number;
  /** Milliseconds from coming into view to the start of the entrance. */
  delay?: number;
  animationDuration?: number;
  useSpring?: boolean;
  springConfig?: SpringConfig;
  /** For a block that does not stand directly in the scrolled content. */
  useAbsoluteMeasure?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
}>;

type Path = {
  property: 'translateX' | 'translateY' | 'scale' | 'rotateX';
  values: number[];
  /** Progress at each of the values. */
  at: number[];
};

const pathOf = (preset: RevealPreset, distance: number): Path | undefined => {
  const between = (property: Path['property'], start: number, end: number) => ({
    property,
    values: [start, end],
    at: [0, 1],
  });
  const paths: Readonly<Record<RevealPreset, Path | undefined>> = {
    slideUp: between('translateY', distance, 0),
    slideDown: between('translateY', -distance, 0),
    slideLeft: between('translateX', distance, 0),
    slideRight: between('translateX', -distance, 0),
    fade: undefined,
    zoomIn: between('scale', 0.6, 1),
    zoomOut: between('scale', 1.15, 1),
    flip: between('rotateX', 90, 0),
    bounce: { property: 'scale', values: [0.3, 1.1, 0.9, 1], at: [0, 0.5, 0.8, 1] },
  };
  return paths[preset];
};

const springOf = (config?: SpringConfig) =>
  config
    ? { damping: 8, stiffness: 100, mass: 1, ...config }
    : { damping: 15, stiffness: 100, mass: 1 };

const UNKNOWN = -1;

/** Hides one block of a scrolling page until it comes into view, then lets it enter, once. */
export function ScrollReveal(props: Props) {
  const { scrollY, preset = 'slideUp', distance = 50, visibleOffset = 100, delay = 0 } = props;
  const { animationDuration = 800, useSpring = false, useAbsoluteMeasure = false } = props;
  const { height: screenHeight } = useWindowDimensions();
  const block = useAnimatedRef<Animated.View>();
  const layoutY = useSharedValue(UNKNOWN);
  const isReady = useSharedValue(false);
  const hasAnimated = useSharedValue(false);
  const progress = useSharedValue(0);
  const path = pathOf(preset, distance);
  const spring = springOf(props.springConfig);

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

  const entrance = useAnimatedStyle(() => {
    const opacity = progress.get();
    if (!path) return { opacity };
    const value = interpolate(opacity, path.at, path.values, Extrapolation.CLAMP);
    switch (path.property) {
      case 'translateX':
        return { opacity, transform: [{ translateX: value }] };
      case 'translateY':
        return { opacity, transform: [{ translateY: value }] };
      case 'scale':
        return { opacity, transform: [{ scale: value }] };
      case 'rotateX':
        return { opacity, transform: [{ rotateX: `${value}deg` }] };
    }
  });

  return (
    <Animated.View ref={block} onLayout={onLayout} style={[props.style, entrance]}>
      {props.children}
    </Animated.View>
  );
}
