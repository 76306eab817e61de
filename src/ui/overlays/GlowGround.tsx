import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradientBackground } from '@/ui/LinearGradientBackground';

/** The violet glow behind everything in a popup, as large as the popup. */
export function GlowGround() {
  const [layout, setLayout] = useState({ width: 0, height: 0 });
  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents="none"
      onLayout={({ nativeEvent: { layout: measured } }) => {
        if (measured.width && measured.height) setLayout(measured);
      }}
    >
      <LinearGradientBackground layout={layout} />
    </View>
  );
}
