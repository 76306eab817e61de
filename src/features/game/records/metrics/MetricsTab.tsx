import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useStack } from '@/core/navigation/navigation';
import type { PageQuery } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { getGamePlayerMetricHistoryPage, getGamePlayerMetricRound } from '../api';
import type { GameSummary } from '../shared/game-summary';
import { mapPage } from '../shared/map-page';
import { HistoryMetricCard } from './HistoryMetricCard';
import { mapMetricHistoryRound, mapMetricRound, type MetricRound } from './metrics';
import { MetricDetailList } from './MetricProgressRows';
import { MetricRoundSummary } from './MetricRoundSummary';
import { MetricSummaryCard } from './MetricSummaryCard';

/** Maximum height of the sheet relative to the screen, so that the page stays visible behind it. */
const MAX_SHEET_HEIGHT = 0.82;

type Props = { gameId: string; summary: GameSummary; tabs: ReactNode };

/** Metrics of the latest round, followed by the history. */
export function MetricsTab({ gameId, summary, tabs }: Props) {
  const { t } = useTranslation('game');
  const { push } = useStack();
  const { height } = useWindowDimensions();
  const { showActionSheet } = useActionSheet();
  const [latest, setLatest] = useState<MetricRound>();

  const loadHistory = async (paging: PageQuery) => {
    const page = mapPage(await getGamePlayerMetricHistoryPage({ ...paging, gameId }), records =>
      records.map(record => mapMetricHistoryRound(record, summary.name)),
    );
    // if the refresh fails, the old list and its latest round stay
    if (paging.current === 1 && page[1]) {
      const [newest] = page[1].records;
      const [, round] = newest ? await getGamePlayerMetricRound(newest.id) : [];
      setLatest(round ? mapMetricRound(round) : undefined);
    }
    return page;
  };

  const showDetails = ({ metrics }: MetricRound) =>
    showActionSheet({
      styleType: 'black',
      cancelText: '',
      swipeToClose: true,
      containerStyle: [styles.sheet, { maxHeight: height * MAX_SHEET_HEIGHT }],
      children: <MetricDetailList metrics={metrics} />,
    });

  return (
    <Animated.View
      entering={FadeIn.duration(260)}
      exiting={FadeOut.duration(140)}
      style={styles.tab}
    >
      <PullRefreshList
        api={loadHistory}
        pageSize={10}
        noMoreText={t('participationDetail.metrics.historyEmpty')}
        contentContainerStyle={styles.rows}
        ListHeaderComponent={
          <View style={styles.header}>
            {tabs}
            {latest && (
              <View style={styles.latest}>
                <MetricRoundSummary summary={summary} round={latest} />
                <MetricSummaryCard round={latest} onPressDetails={() => showDetails(latest)} />
              </View>
            )}
            <ThemeAppText
              bold
              fontSize={16}
              lineHeight={22}
              accessibilityRole="header"
              style={styles.title}
            >
              {t('participationDetail.metrics.historyTitle')}
            </ThemeAppText>
          </View>
        }
        renderItem={round => (
          <HistoryMetricCard
            round={round}
            onPress={() =>
              push('GameMetricRoundDetail', {
                roundId: round.id,
                gameName: summary.name,
                gameIcon: summary.icon,
              })
            }
          />
        )}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  rows: { gap: 12, paddingBottom: 24 },
  header: { paddingBottom: 12 },
  latest: { gap: 12, marginHorizontal: 16, marginBottom: 20 },
  title: { marginHorizontal: 16 },
  sheet: { borderTopLeftRadius: 32, borderTopRightRadius: 32, backgroundColor: '#1E2535' },
});
