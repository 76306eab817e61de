import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { MetricRound } from './metrics';
import { MetricRadarChart } from './MetricRadarChart';

type Props = { round: MetricRound; onPressDetails?: () => void };

/** Radar chart and total score of a round. */
export function MetricSummaryCard({ round, onPressDetails }: Props) {
  const { t } = useTranslation('game');
  const { theme, primary, bg } = useTheme();
  const { metrics, score } = round;
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.header}>
        <View style={styles.title}>
          <ThemeAppText bold fontSize={16} lineHeight={22} accessibilityRole="header">
            {t('participationDetail.metrics.currentTitle')}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
            {t('participationDetail.metrics.count', { count: metrics.length })}
          </ThemeAppText>
        </View>
        {onPressDetails && (
          <Touchable
            touchMargin={10}
            onPress={onPressDetails}
            style={[styles.details, { backgroundColor: `${primary}33` }]}
          >
            <ThemeAppText fontSize={12} lineHeight={16} tone="accent">
              {t('participationDetail.metrics.detail')}
            </ThemeAppText>
          </Touchable>
        )}
      </View>
      <MetricRadarChart metrics={metrics} />
      <View style={[styles.total, { backgroundColor: bg.bgColorPrimary }]}>
        <ThemeAppText lineHeight={20} tone="secondary">
          {t('participationDetail.metrics.totalScore')}
        </ThemeAppText>
        <ThemeAppText bold fontSize={24} lineHeight={32} color={theme.lowColor}>
          {score}
        </ThemeAppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 14, borderRadius: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  title: { flex: 1, gap: 2 },
  details: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 12,
  },
});
