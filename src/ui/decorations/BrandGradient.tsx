import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The violet of what a person is meant to press. */
export function BrandGradient(props: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  return (
    <LinearGradient
      colors={['rgba(155, 103, 255, 0.8)', '#6C4DFF']}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 0.7, y: 0.5 }}
      {...props}
    />
  );
}
