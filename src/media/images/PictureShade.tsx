import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type ImageStyle } from 'react-native';

/** Darkens the lower end of a picture, so that a text over it can be read. */
export function PictureShade({ radius }: { radius?: ImageStyle['borderRadius'] }) {
  return (
    <LinearGradient
      colors={['rgba(36, 42, 56, 0)', '#242A38']}
      locations={[0.7, 1]}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, { borderRadius: radius }]}
    />
  );
}
