import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { useTheme } from '@/ui/theme/theme';
import { getGamePlayerMetricRound } from '../api';
import { countMetrics, mapMetricRound } from './metrics';
import { MetricProgressRows } from './MetricProgressRows';
import { MetricRoundSummary } from './MetricRoundSummary';
import { MetricSummaryCard } from './MetricSummaryCard';

/** All metrics of one round. */
export function GameMetricRoundDetail() {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const { roundId, gameName, gameIcon } = useRouteParams<'GameMetricRoundDetail'>();
  useLeaveUnless(Boolean(roundId));
  const request = useRequest(() => getGamePlayerMetricRound(String(roundId)), [roundId], {
    when: Boolean(roundId),
  });
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{ title: t('participationDetail.metrics.historyTitle') }}
    >
      <RequestView request={request}>
        {data => {
          const round = mapMetricRound(data);
          return (
            <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
              <MetricRoundSummary
                summary={{
                  name: data.gameName || gameName || '-',
                  icon: data.avatar || gameIcon,
                }}
                round={round}
                subtitle={[
                  round.round,
                  round.time,
                  t('participationDetail.metrics.metricCount', { count: countMetrics(round) }),
                ].join(' · ')}
              />
              <MetricSummaryCard round={round} />
              <View style={[styles.metrics, { backgroundColor: bg.bgColorSecondary }]}>
                <MetricProgressRows metrics={round.metrics} />
              </View>
            </ScrollView>
          );
        }}
      </RequestView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 40 },
  metrics: { padding: 16, borderRadius: 16 },
});
