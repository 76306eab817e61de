import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { system } from '@/device/system';

/** Full strength of the system's dark blur. With less, labels are unreadable above white images. */
const INTENSITY = 100;

/**
 * Dark translucent background that fills its parent. Blurred on iOS only, since Android drops frames
 * while blurring.
 */
export function BlurViewContainer({ children }: PropsWithChildren) {
  if (system.os === 'ios') {
    return (
      <BlurView tint="dark" intensity={INTENSITY} style={styles.glass}>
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
