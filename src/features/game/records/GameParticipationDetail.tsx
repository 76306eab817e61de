import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { getGamePlayerGameOverview } from './api';
import { AssetsTab } from './assets/AssetsTab';
import { useAssetsView } from './assets/use-assets-view';
import { MetricsTab } from './metrics/MetricsTab';
import { summaryOfGame, summaryOfRoute } from './shared/game-summary';

const TABS = { assets: AssetsTab, metrics: MetricsTab };

/** The player's assets and metrics in one game. */
export function GameParticipationDetail() {
  const { t } = useTranslation('game');
  const params = useRouteParams<'GameParticipationDetail'>();
  const gameId = String(params.id ?? '');
  const { data } = useRequest(() => getGamePlayerGameOverview(gameId), [gameId], {
    when: Boolean(gameId),
  });
  const summary = data ? summaryOfGame(data) : summaryOfRoute(params);
  const [tab, setTab] = useState<keyof typeof TABS>('assets');
  const assets = useAssetsView();
  const Tab = TABS[tab];
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: summary.name }}>
      <Tab
        gameId={gameId}
        summary={summary}
        assets={assets}
        tabs={
          <View style={styles.tabs}>
            <NewTabs
              centered
              fontSize={16}
              indicatorWidth={16}
              activeTextStyle={styles.tab}
              containerStyle={styles.bar}
              value={tab}
              setValue={setTab}
              tabList={[
                { key: 'assets', name: t('participationDetail.tabs.assets') },
                { key: 'metrics', name: t('participationDetail.tabs.metrics') },
              ]}
            />
          </View>
        }
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  tabs: { height: 59, justifyContent: 'center' },
  bar: { marginBottom: 0 },
  tab: { fontWeight: '600' },
});
