import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { formatNumberWithUnit } from '@/core/formats/numbers';
import type { RequestState } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import type { AirdropStatistics } from '../api';
import { FilterChip } from '../FilterChip';
import { CoinsPicture } from './CoinsPicture';
import { MetricsGrid, useAirdropMetrics } from './Metrics';

type HeaderProps = {
  statistics: RequestState<AirdropStatistics>;
  projectTypeLabel: string;
  onProjectTypePress: () => void;
};

/** Totals of all projects, even if the list is filtered by one. */
export function AirdropSummaryHeader({
  statistics,
  projectTypeLabel,
  onProjectTypePress,
}: HeaderProps) {
  const { t } = useTranslation('user');
  const { data } = statistics;
  const metrics = useAirdropMetrics(data ?? {});
  // unknown totals are shown as "-", not as 0
  const isUnknown = !data;
  return (
    <View style={styles.header}>
      <View style={styles.total}>
        <View style={styles.words}>
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            {isUnknown
              ? t('airdrop.receivedAmount')
              : t('airdrop.totalReceived', { count: data?.projectCount ?? 0 })}
          </ThemeAppText>
          <ThemeAppText bold fontSize={30} lineHeight={38} numberOfLines={1} adjustsFontSizeToFit>
            {isUnknown ? '-' : formatNumberWithUnit(data?.totalReceivedPow ?? 0)}
            <ThemeAppText fontSize={14}> PoW</ThemeAppText>
          </ThemeAppText>
          <ReloadLine requests={[statistics]} />
        </View>
        <CoinsPicture />
      </View>
      <LinearGradient
        colors={['rgba(136, 91, 255, 0.45)', 'rgba(88, 69, 180, 0.2)']}
        start={{ x: 1, y: 0 }}
        end={{ x: 0, y: 1 }}
        style={styles.panel}
      >
        <MetricsGrid
          lineSum={2}
          numFontSize={16}
          values={metrics.map(metric => ({
            ...metric,
            value: isUnknown ? '-' : (metric.value ?? 0),
          }))}
        />
      </LinearGradient>
      <View style={styles.records}>
        <ThemeAppText bold fontSize={18} lineHeight={26}>
          {t('airdrop.records')}
        </ThemeAppText>
        <FilterChip arrow={{ strokeWidth: 2 }} onPress={onProjectTypePress} style={styles.filter}>
          {projectTypeLabel}
        </FilterChip>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16, paddingHorizontal: 16, paddingTop: 12 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  panel: { padding: 16, borderRadius: 14 },
  records: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  filter: { maxWidth: '70%', height: 30 },
});
