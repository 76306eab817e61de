import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useFeatures } from '@/core/stores/features';
import { recordsOf } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { TopSearchBar } from '@/ui/search/TopSearchBar';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import { getHotArticles, type Article } from '../api';
import { ArticleColumns } from '../shared/ArticleColumns';
import { HotTopicItem } from '../shared/HotTopicItem';
import { UserList } from './UserList';

/** Search for articles and users. Shows the most liked articles until a keyword is entered. */
export function Search() {
  const hot = useRequest(getHotArticles);
  const showsArticles = useFeatures('community').visible;
  const [keyword, setKeyword] = useState('');
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        centerStyle: styles.bar,
        children: <TopSearchBar search={setKeyword} clear={() => setKeyword('')} />,
      }}
    >
      {hot.loading && !hot.data ? (
        <Loading fill />
      ) : keyword ? (
        <SearchingContainer keyword={keyword} showsArticles={showsArticles} />
      ) : (
        showsArticles && <HotCommunityTopic articleList={recordsOf(hot.data)} />
      )}
    </SafeAreaViewPage>
  );
}

function HotCommunityTopic({ articleList }: { articleList: readonly Article[] }) {
  const { t } = useTranslation('tabbar');
  const { bg } = useTheme();
  if (articleList.length === 0) return null;
  return (
    <View style={styles.hot}>
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {t('home.card.topic')}
      </ThemeAppText>
      <View style={[styles.topics, { backgroundColor: bg.bgColorSecondary }]}>
        {articleList.map(article => (
          <HotTopicItem key={article.id} article={article} />
        ))}
      </View>
    </View>
  );
}

type ResultsProps = { keyword: string; showsArticles: boolean };

/** Search results in two tabs. Each tab loads when first opened, and from then on with every new keyword. */
function SearchingContainer({ keyword, showsArticles }: ResultsProps) {
  const { t } = useTranslation('system');
  const tabs = [
    ...(showsArticles ? [{ key: 'community', name: t('search.tabs.content') } as const] : []),
    { key: 'user', name: t('search.tabs.users') } as const,
  ];
  const [selected, select] = useState<'community' | 'user'>();
  const tab = tabs.find(({ key }) => key === selected) ?? tabs[0];
  const shown = tab?.key ?? 'user';
  const [openedTabs, setOpenedTabs] = useState<readonly string[]>([shown]);
  if (!openedTabs.includes(shown)) setOpenedTabs([...openedTabs, shown]);
  return (
    <>
      <SearchTabs tabList={tabs} value={shown} setValue={select} />
      <PageSlider
        currentIndex={tabs.findIndex(({ key }) => key === shown)}
        onSwipe={place => select(tabs[place]?.key)}
      >
        {tabs.map(({ key }) => (
          <View key={key} style={styles.page}>
            {openedTabs.includes(key) &&
              (key === 'user' ? (
                <UserList keyword={keyword} />
              ) : (
                <CommunityList keyword={keyword} />
              ))}
          </View>
        ))}
      </PageSlider>
    </>
  );
}

function SearchTabs<Key extends string>(tabs: ComponentProps<typeof NewTabs<Key>>) {
  const { primary } = useTheme();
  return (
    <View style={styles.tabs}>
      <NewTabs indicatorBgColor={primary} {...tabs} />
    </View>
  );
}

function CommunityList({ keyword }: { keyword: string }) {
  const { t } = useTranslation('system');
  return (
    <ArticleColumns
      title={keyword}
      EmptyComponent={<Empty type="article" desc={t('search.list.noData')} />}
    />
  );
}

const styles = StyleSheet.create({
  bar: { paddingLeft: 44, paddingRight: 6 },
  hot: { gap: 12, padding: 16 },
  topics: { gap: 12, padding: 16, borderRadius: 16 },
  tabs: {
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(255, 255, 255, 0.08)',
  },
  page: { flex: 1, paddingTop: 12 },
});
