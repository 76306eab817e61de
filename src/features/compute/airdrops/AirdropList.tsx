import { StyleSheet } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { AirdropProjectCard } from './AirdropProjectCard';
import { AirdropSummaryHeader } from './AirdropSummaryHeader';
import { useAirdropList } from './use-airdrop-list';

const AIRDROP_PAGE_SIZE = 10;

/** The user's airdrops, grouped by project. */
export function AirdropList() {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { api, params, statistics, currentProjectTypeLabel, showProjectFilter } = useAirdropList();
  return (
    <SafeAreaViewPage
      showTopBgImg
      showTopBgImgRight
      topNavBarProps={{ title: t('airdrop.listTitle') }}
    >
      <AirdropSummaryHeader
        statistics={statistics}
        projectTypeLabel={currentProjectTypeLabel}
        onProjectTypePress={showProjectFilter}
      />
      <PullRefreshList
        api={api}
        params={params}
        pageSize={AIRDROP_PAGE_SIZE}
        keyName="projectCode"
        contentContainerStyle={styles.list}
        renderItem={item => (
          <AirdropProjectCard
            item={item}
            onPress={() => item.projectId && push('AirdropDetail', { project: item })}
          />
        )}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 16 } });
