import { StyleSheet, View } from 'react-native';

/** Invisible view that fills its parent and blocks touches. */
export function Blocker() {
  return <View style={styles.blocker} />;
}

const styles = StyleSheet.create({
  // on Android, gestures pass through views without a colour
  blocker: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
});
