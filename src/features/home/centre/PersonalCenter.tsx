import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useFeatures } from '@/core/stores/features';
import { useUserInfo } from '@/core/stores/session';
import { RefreshControl } from '@/device/RefreshControl';
import { getReAuthConfig } from '@/features/identity/api';
import { ContentCard } from '@/features/identity/shared/ContentCard';
import { readLatestUser } from '@/features/identity/shared/latest-user';
import { refreshUserInfo } from '@/features/identity/shared/use-latest-user-info';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useTheme } from '@/ui/theme/theme';
import { AssetAccountCard, type Refreshable } from './AssetAccountCard';
import { AssetProductList } from './AssetProductList';
import { Unfold } from '../Unfold';
import type { AccountTab } from './card-outline';
import { ComputeCardEntries } from './ComputeCardEntries';
import { ComputePowerAppList } from './ComputePowerAppList';
import { NoticeBand } from './NoticeBand';
import { UserInfo } from './UserInfo';
import { hasMigrationNotice, UserMigrationAlert } from './UserMigrationAlert';

const MUST_CONFIRM = 1;

/** Account tab: profile, balances, compute power and data products of the user. */
export function PersonalCenter() {
  const { t } = useTranslation('tabbar');
  const { push } = useStack();
  const { primary, bg } = useTheme();
  const isVerified = useUserInfo(state => state.isVerified);
  const showsCards = useFeatures('account.qelcard').visible;
  const [active, setActive] = useState<AccountTab>('computing');
  const [refreshing, setRefreshing] = useState(false);
  const card = useRef<Refreshable>(null);
  const products = useRef<Refreshable>(null);
  const latest = useRequest(() => readLatestUser(), [], { onFocus: true });
  const confirmation = useRequest(getReAuthConfig, [], { onFocus: true });
  const migration = latest.data?.userMigrationVO;

  const refresh = async () => {
    setRefreshing(true);
    await Promise.all([refreshUserInfo(), card.current?.refresh(), products.current?.refresh()]);
    setRefreshing(false);
  };
  const tab = isVerified ? active : 'computing';

  return (
    <SafeAreaViewPage showTopBgImg topInset bottomInset={false}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={refresh}
            tintColor={primary}
            colors={[primary]}
            progressBackgroundColor={bg.bgColorSecondary}
          />
        }
      >
        <Unfold shown={hasMigrationNotice(migration)}>
          <UserMigrationAlert userMigration={migration} />
        </Unfold>
        <Unfold shown={confirmation.data === MUST_CONFIRM && !migration?.latestMigrationId}>
          <NoticeBand
            title={t('account.reAuth.title')}
            text={t('account.reAuth.desc')}
            button={t('account.reAuth.button')}
            onPress={() => push('ReAuth')}
          />
        </Unfold>
        <View style={styles.body}>
          <UserInfo />
          {isVerified ? (
            <AssetAccountCard ref={card} active={active} setActive={setActive} />
          ) : (
            <ContentCard iconType="auth" />
          )}
          {showsCards && tab === 'computing' && <ComputeCardEntries />}
          {tab === 'computing' ? <ComputePowerAppList /> : <AssetProductList ref={products} />}
        </View>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 16 },
  body: { paddingHorizontal: 16 },
});
