import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Violet gradient of primary buttons and selected items. */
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
