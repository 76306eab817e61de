import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { hasAppealed } from '../shared/appeal-state';
import type { GameSummary } from '../shared/game-summary';
import { HeaderOverList } from '../shared/HeaderOverList';
import { GameSummaryCard } from './GameSummaryCard';
import { IncomeRewardBanner } from './IncomeRewardBanner';
import { RecordFilters } from './RecordFilters';
import { RecordRow } from './RecordRow';
import type { RecordRound } from './record-rows';
import { SegmentedTabs } from './SegmentedTabs';
import type { AssetsView } from './use-assets-view';
import { useRecordPage, type RecordType } from './use-record-page';
import { useReturnCount } from './use-return-count';
import { WeeklyPointsCard } from './WeeklyPointsCard';

const TYPES = {
  all: 'game:participationDetail.recordTypes.all',
  instantPurchase: 'game:participationDetail.recordTypes.instantPurchase',
  weeklyLottery: 'game:participationDetail.recordTypes.weeklyLottery',
} as const satisfies Record<RecordType, LabelKey>;

type Props = { gameId: string; summary: GameSummary; tabs: ReactNode; assets: AssetsView };

/** Spending, earnings and points of the player in one game. */
export function AssetsTab({ gameId, summary, tabs, assets }: Props) {
  const { t } = useTranslation('game');
  const { push } = useStack();
  const { showSelectSheet } = useActionSheet();
  const { view, change, draw, setDraw } = assets;
  const returns = useReturnCount();
  const loadPage = useRecordPage({ id: gameId, name: summary.name }, view, setDraw);

  const chooseType = () =>
    showSelectSheet({
      title: t('participationDetail.recordTypeTitle'),
      current: view.type,
      options: Object.entries(TYPES).map(([key, label]) => ({ key, name: t(label) })),
      onSelect: ({ key }) => change({ type: key as RecordType }),
    });

  const openRound = ({ roundId, complaintStatus, refundStatus }: RecordRound) =>
    push(
      hasAppealed({ status: complaintStatus, refundStatus })
        ? 'GameInvestAppeal'
        : 'GameInvestRoundDetail',
      {
        roundId,
        gameName: summary.name,
        gameIcon: summary.icon,
        complaintStatus,
        refundStatus,
      },
    );

  const listKey = `${view.version}/${returns}`;
  const header = (
    <>
      {tabs}
      <GameSummaryCard summary={summary} />
      <Animated.View
        entering={FadeIn.duration(260)}
        exiting={FadeOut.duration(140)}
        pointerEvents="box-none"
      >
        <View style={styles.tabs}>
          <SegmentedTabs
            value={view.tab}
            onChange={tab => change({ tab, type: 'all' })}
            options={[
              { key: 'invest', label: t('participationDetail.recordTabs.invest') },
              { key: 'income', label: t('participationDetail.recordTabs.income') },
              { key: 'points', label: t('participationDetail.recordTabs.points') },
            ]}
          />
        </View>
        {view.tab === 'points' ? (
          <WeeklyPointsCard gameId={gameId} />
        ) : (
          <RecordFilters
            typeLabel={t(TYPES[view.type])}
            typeDisabled={view.tab === 'invest'}
            onPressType={chooseType}
            period={view.period}
            onChangePeriod={period => change({ period })}
          />
        )}
        {view.tab === 'income' && draw?.drawn && <IncomeRewardBanner draw={draw} />}
      </Animated.View>
    </>
  );

  return (
    <HeaderOverList header={header} name={listKey}>
      {listProps => (
        <Animated.View key={listKey} entering={FadeIn.duration(220)} style={styles.list}>
          <PullRefreshList
            {...listProps}
            contentContainerStyle={[listProps.contentContainerStyle, styles.rows]}
            api={loadPage}
            emptyText={t('participationDetail.emptyRecords')}
            renderItem={row => <RecordRow row={row} onPress={openRound} />}
          />
        </Animated.View>
      )}
    </HeaderOverList>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16, marginTop: 16 },
  list: { flex: 1 },
  rows: { gap: 8 },
});
