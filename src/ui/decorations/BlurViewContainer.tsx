import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { system } from '@/device/system';

/** The whole of the system's dark blur, 20 points wide: with less, white pictures below drown the labels. */
const FULL = 100;

/** Dark glass that fills its parent. Only iOS blurs what lies below without losing frames. */
export function BlurViewContainer({ children }: PropsWithChildren) {
  if (system.os === 'ios') {
    return (
      <BlurView tint="dark" intensity={FULL} style={styles.glass}>
        {children}
      </BlurView>
    );
  }
  return (
    <View style={[styles.glass, styles.tinted]}>
      <LinearGradient
        colors={['rgba(30,30,30,0.85)', 'rgba(30,30,30,0.6)']}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  glass: { flex: 1, padding: 4 },
  tinted: { backgroundColor: 'rgba(255,255,255,0.05)' },
});
