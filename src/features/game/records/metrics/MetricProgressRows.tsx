import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { byWeight, type MetricItem } from './metrics';

type Props = { metrics: readonly MetricItem[] };

/** Metrics sorted by weight, each with a bar for its score. */
export function MetricProgressRows({ metrics }: Props) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  return (
    <View style={styles.rows}>
      {byWeight(metrics).map(({ id, name, score, weight, color }, place) => (
        <View key={`${place}/${id}`} style={styles.row}>
          <View style={styles.place}>
            <ThemeAppText bold fontSize={12} lineHeight={16} tone="accent">
              {place + 1}
            </ThemeAppText>
          </View>
          <View style={styles.metric}>
            <View style={styles.line}>
              <ThemeAppText lineHeight={20} style={styles.name}>
                {name}
              </ThemeAppText>
              <ThemeAppText fontSize={12} lineHeight={20} tone="secondary">
                {t('participationDetail.metrics.weight', { weight })}
              </ThemeAppText>
              <ThemeAppText bold lineHeight={20}>
                {t('participationDetail.metrics.score', { score })}
              </ThemeAppText>
            </View>
            <View style={[styles.track, { backgroundColor: bg.bgColorTertiary }]}>
              <View
                style={[
                  styles.bar,
                  { width: `${Math.min(Math.max(score, 0), 100)}%`, backgroundColor: color },
                ]}
              />
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

/** Metric list for an action sheet. */
export function MetricDetailList({ metrics }: Props) {
  const { t } = useTranslation('game');
  return (
    <ScrollView bounces={false} style={styles.list} contentContainerStyle={styles.content}>
      <ThemeAppText bold fontSize={16} lineHeight={22} accessibilityRole="header">
        {t('participationDetail.metrics.currentTitle')}
      </ThemeAppText>
      <MetricProgressRows metrics={metrics} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 18 },
  row: { flexDirection: 'row', gap: 10 },
  place: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(136, 91, 255, 0.35)',
  },
  metric: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', gap: 10 },
  name: { flex: 1 },
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  bar: { height: 4, borderRadius: 2 },
  list: { flexGrow: 0, flexShrink: 1, maxHeight: 560 },
  content: { gap: 20, paddingTop: 4, paddingBottom: 24 },
});
