import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type ImageStyle } from 'react-native';

/** Darkens the bottom of an image, so that text over it is readable. */
export function PictureShade({ radius }: { radius?: ImageStyle['borderRadius'] }) {
  return (
    <LinearGradient
      colors={['rgba(0, 0, 0, 0)', '#242A38']}
      locations={[0.7, 1]}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, { borderRadius: radius }]}
    />
  );
}
