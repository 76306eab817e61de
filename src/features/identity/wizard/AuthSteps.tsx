import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme/theme';

/** Progress indicator of a wizard, with a dot for each step. */
export function AuthSteps({ step, maxStepNum }: { step: number; maxStepNum: number }) {
  const { primary, bg } = useTheme();
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuenow={step}
      aria-valuemin={1}
      aria-valuemax={maxStepNum}
      style={styles.row}
    >
      {Array.from({ length: maxStepNum }, (_, index) => (
        <View key={index} style={styles.part}>
          <View style={[styles.line, { backgroundColor: bg.bgColorSecondary }]} />
          <View
            style={[styles.dot, { backgroundColor: index < step ? primary : bg.bgColorTertiary }]}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 24, paddingVertical: 16 },
  part: { flex: 1, height: 18, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, height: 3 },
  dot: { width: 18, height: 18, borderRadius: 9 },
});
