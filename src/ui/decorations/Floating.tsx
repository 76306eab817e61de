import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

type Props = {
  /** Height of the movement, in points. */
  by: number;
  /** Duration of one direction, in milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Moves its children up and down continuously. Ignores touches. */
export function Floating({ by, duration = 1000, style, children }: Props) {
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        style,
        {
          animationName: {
            from: { transform: [{ translateY: 0 }] },
            to: { transform: [{ translateY: -by }] },
          },
          animationDuration: duration,
          animationTimingFunction: 'ease-in-out',
          animationDirection: 'alternate',
          animationIterationCount: 'infinite',
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}
