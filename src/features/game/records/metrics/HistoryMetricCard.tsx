import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { countMetrics, previewMetrics, shorten, type MetricRound } from './metrics';

const MAX_NAME_LENGTH = 20;

const rankColor = (rank: number | null | undefined) => {
  if (rank === 1) return '#F59E0B';
  return rank && rank >= 5 ? '#FC5C65' : COLORS.text;
};

type Props = { round: MetricRound; onPress: () => void };

/** Past round with its most important metrics. */
export function HistoryMetricCard({ round, onPress }: Props) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const { shown, hasMore } = previewMetrics(round);
  const count = t('participationDetail.metrics.metricCount', { count: countMetrics(round) });
  return (
    <Touchable onPress={onPress} style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.header}>
        <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1} style={styles.name}>
          {shorten(round.name, MAX_NAME_LENGTH)}
        </ThemeAppText>
        <ThemeAppText bold lineHeight={22} color={rankColor(round.rank)}>
          {t('participationDetail.metrics.rank', { rank: round.rank ?? '-' })}
        </ThemeAppText>
      </View>
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" numberOfLines={1}>
        {`${round.round} · ${round.time} · ${count}`}
      </ThemeAppText>
      <View style={styles.tags}>
        {shown.map(({ id, name, weight }, place) => (
          <Tag key={`${place}/${id}`}>{`${name} · ${weight}`}</Tag>
        ))}
        {hasMore && <Tag>…</Tag>}
      </View>
    </Touchable>
  );
}

function Tag({ children }: { children: string }) {
  const { primary } = useTheme();
  return (
    <View style={[styles.tag, { backgroundColor: `${primary}26` }]}>
      <ThemeAppText fontSize={12} lineHeight={16} tone="accent" numberOfLines={1}>
        {children}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, marginHorizontal: 16, padding: 16, borderRadius: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
  tag: { maxWidth: 156, paddingHorizontal: 8, paddingVertical: 3, borderRadius: 10 },
});
