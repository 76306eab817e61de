import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeOut } from 'react-native-reanimated';

const FADE = { duration: 350, easing: Easing.out(Easing.cubic) };

const VEIL = [
  'rgba(8,8,10,0)',
  'rgba(8,8,10,0)',
  'rgba(8,8,10,0.35)',
  'rgba(8,8,10,0.7)',
  'rgba(8,8,10,0.95)',
  'rgb(8,8,10)',
] as const;

type Props = {
  visible: boolean;
  /** Fraction of the screen height below which the content is dark and cannot be tapped. */
  fadeStart?: number;
};

/** Darkens the lower part of a locked project. The page can still be scrolled. */
export function LockOverlay({ visible, fadeStart = 0.6 }: Props) {
  const { height } = useWindowDimensions();
  if (!visible) return null;
  const start = Math.min(Math.max(fadeStart, 0), 0.95);
  const end = (beyond: number, most: number) => Math.min(start + beyond, most);
  return (
    <Animated.View
      pointerEvents="box-none"
      entering={FadeIn.duration(FADE.duration).easing(FADE.easing)}
      exiting={FadeOut.duration(FADE.duration).easing(FADE.easing)}
      style={StyleSheet.absoluteFill}
    >
      <LinearGradient
        pointerEvents="none"
        colors={VEIL}
        locations={[0, start, end(0.12, 0.99), end(0.22, 0.995), end(0.27, 0.999), 1]}
        style={StyleSheet.absoluteFill}
      />
      <View collapsable={false} style={[styles.blocker, { top: fadeStart * height }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  blocker: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
