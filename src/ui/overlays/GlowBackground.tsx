import { StyleSheet, View } from 'react-native';
import { LinearGradientBackground } from '@/ui/LinearGradientBackground';
import { useSize } from '@/ui/use-size';

/** Violet glow that fills its parent. */
export function GlowBackground() {
  const [size, measure] = useSize();
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none" onLayout={measure}>
      <LinearGradientBackground layout={size} />
    </View>
  );
}
