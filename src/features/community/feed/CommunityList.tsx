import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import type { PageQuery } from '@/core/request/pages';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { sourceOf } from '@/media/lists/paging/source';
import { usePaging } from '@/media/lists/paging/use-paging';
import { WaterfallList } from '@/media/lists/WaterfallList';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestEmpty } from '@/ui/RequestView';
import { Tabs } from '@/ui/tabs/Tabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getAllArticleList, getFollowArticleList, PUBLISHED, type Article } from '../api';
import { ArticleItem } from './ArticleItem';
import { ArticleSearchBar } from './ArticleSearchBar';

const TABS = [
  { key: '1', name: '推荐' },
  { key: '2', name: '关注' },
] as const;

type TabKey = (typeof TABS)[number]['key'];

const REQUESTS = { 1: getAllArticleList, 2: getFollowArticleList } as const;

/** `attempt` changes with every press, to reload the list even if nothing else has changed. */
type Query = { tab: TabKey; title: string; attempt: number };

/** All articles, or only those by authors whom the user follows. */
export function CommunityList() {
  const { bg } = useTheme();
  const [query, setQuery] = useState<Query>({ tab: '1', title: '', attempt: 0 });
  const load = (change: Partial<Query>) =>
    setQuery(old => ({ ...old, ...change, attempt: old.attempt + 1 }));
  const list = usePaging<Article>(
    sourceOf(
      {
        api: ({ tab, title, current, size }: PageQuery & Query) =>
          REQUESTS[tab]({ current, size, title, status: PUBLISHED }),
        params: query,
        pageSize: 10,
      },
      { distinct: true, counted: true },
    ),
  );
  const articles = list.items.map(({ row }) => row);
  return (
    <SafeAreaViewPage
      topNavBarProps={{
        children: <ArticleSearchBar search={title => load({ title })} />,
        centerStyle: styles.search,
      }}
    >
      <Tabs
        centered
        width={120}
        tabList={TABS}
        value={query.tab}
        setValue={tab => load({ tab, title: '' })}
        fontSize={16}
      />
      <View style={styles.list}>
        <WaterfallList
          data={articles}
          columnGap={8}
          rowGap={12}
          paddingLeft={16}
          paddingRight={16}
          refreshing={list.status === 'refreshing'}
          onRefresh={list.refresh}
          onLoadMore={list.loadMore}
          renderItem={article => <ArticleItem article={article} />}
        />
        {!articles.length && !list.initialLoading && (
          <View style={styles.empty}>
            {list.failure ? (
              <RequestEmpty request={{ error: list.failure, reload: list.reload }} />
            ) : (
              <>
                <SvgIcon name="empty" size={100} />
                <ThemeAppText tone="secondary">暂无数据</ThemeAppText>
              </>
            )}
          </View>
        )}
      </View>
      <PublishButton />
      {list.initialLoading && (
        <Loading fullscreen text="加载中..." backgroundColor={bg.bgColorPrimary} />
      )}
    </SafeAreaViewPage>
  );
}

/** Available to verified users, and to those whose verification is under review. */
function PublishButton() {
  const { t } = useTranslation('community');
  const { primary } = useTheme();
  const { push } = useStack();
  const { ToastFail } = useToast();
  const mayWrite = useUserInfo(({ user }) => Boolean(user?.isCertified));
  return (
    <Touchable
      accessibilityLabel={t('publish.publish')}
      onPress={() => (mayWrite ? push('CommunityPublish') : ToastFail('请先进行用户认证'))}
      style={[styles.publish, { backgroundColor: primary }]}
    >
      <SvgIcon name="add" size={24} color="#FFFFFF" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  search: { paddingRight: 6 },
  list: { flex: 1, paddingLeft: 16, paddingTop: 12 },
  empty: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    pointerEvents: 'box-none',
  },
  publish: {
    position: 'absolute',
    right: 16,
    bottom: 40,
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
