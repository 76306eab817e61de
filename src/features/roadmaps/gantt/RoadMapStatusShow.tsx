import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { STAGE_COLORS, STAGES } from './stages';

/** Legend of the stage colours. */
export function RoadMapStatusShow() {
  const { bg } = useTheme();
  return (
    <View style={styles.band} pointerEvents="none">
      <View style={[styles.ground, { backgroundColor: bg.bgColorPrimary }]}>
        <View style={[styles.pill, { backgroundColor: `${bg.bgColorTertiary}8A` }]}>
          {STAGES.map(({ key, name }) => (
            <View key={key} style={styles.stage}>
              <LinearGradient colors={STAGE_COLORS[key]} style={styles.dot} />
              <ThemeAppText fontSize={12}>{`${name}中`}</ThemeAppText>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 72, alignItems: 'center' },
  ground: { borderRadius: 14 },
  pill: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    borderRadius: 14,
  },
  stage: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
