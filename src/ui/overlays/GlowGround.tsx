import { StyleSheet, View } from 'react-native';
import { LinearGradientBackground } from '@/ui/LinearGradientBackground';
import { useSize } from '@/ui/use-size';

/** The violet glow behind everything in a popup, as large as the popup. */
export function GlowGround() {
  const [size, measure] = useSize();
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none" onLayout={measure}>
      <LinearGradientBackground layout={size} />
    </View>
  );
}
