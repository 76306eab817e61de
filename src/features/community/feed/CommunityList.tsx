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
import { getAllArticleList, getFollowArticleList, type Article } from '../api';
import { ArticleItem } from './ArticleItem';
import { ArticleSearchBar } from './ArticleSearchBar';

const TABS = [
  { key: '1', name: '推荐' },
  { key: '2', name: '关注' },
] as const;

const PUBLISHED = 2;

type TabKey = (typeof TABS)[number]['key'];

const READ = { 1: getAllArticleList, 2: getFollowArticleList } as const;

/** What is asked for. Each press asks anew, also for the same. */
type Question = { tab: TabKey; title: string; turn: number };

/** All articles, or those of the people whom the user follows. */
export function CommunityList() {
  const { bg } = useTheme();
  const [question, setQuestion] = useState<Question>({ tab: '1', title: '', turn: 0 });
  const ask = (change: Partial<Question>) =>
    setQuestion(old => ({ ...old, ...change, turn: old.turn + 1 }));
  const list = usePaging<Article>(
    sourceOf(
      {
        api: ({ tab, title, current, size }: PageQuery & Question) =>
          READ[tab]({ current, size, title, status: PUBLISHED }),
        params: question,
        pageSize: 10,
      },
      { distinct: true, counted: true },
    ),
  );
  const articles = list.items.map(({ row }) => row);
  return (
    <SafeAreaViewPage
      topNavBarProps={{
        children: <ArticleSearchBar search={title => ask({ title })} />,
        centerStyle: styles.search,
      }}
    >
      <Tabs
        centered
        width={120}
        tabList={TABS}
        value={question.tab}
        setValue={tab => ask({ tab, title: '' })}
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

/** Open to who is verified, and to who waits for the review. */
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
