import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/Loading';
import { BackButton } from '@/ui/page/BackButton';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestEmpty } from '@/ui/RequestView';
import { HighlightedText } from '@/ui/search/HighlightedText';
import { TopSearchBar } from '@/ui/search/TopSearchBar';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import { getTopLikedHelpArticles, searchHelpArticles, type HelpArticle } from '../../api';
import { FaqFeedbackButton, FEEDBACK_BUTTON_SPACE } from '../FaqFeedbackButton';
import { getSearchSnippet } from './snippet';

/** Debounce delay of the search. */
const DEBOUNCE_MS = 300;

/** Search for help articles. Without results it suggests popular articles. */
export function FaqSearch() {
  const { t } = useTranslation('settings');
  const { keyword, loading, results, found, search, clear } = useSearch();
  const popular = useRequest(() => getTopLikedHelpArticles({ pageNum: 1, pageSize: 10 }));
  return (
    <SafeAreaViewPage showTopBgImg topInset>
      <View style={styles.header}>
        <BackButton />
        <View style={styles.bar}>
          <TopSearchBar
            autoFocus
            placeholder={t('faq.searchPlaceholder')}
            search={search}
            clear={clear}
          />
        </View>
      </View>
      {keyword !== '' && loading && <Loading fill text={t('common:loading.loading')} />}
      {keyword !== '' && !loading && (
        <>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.content}
          >
            {results.length > 0 ? (
              <Results articles={results} keyword={keyword} />
            ) : (
              <>
                {found.error ? (
                  <RequestEmpty request={found} style={styles.empty} />
                ) : (
                  <Empty
                    desc={t('faq.search.empty')}
                    style={styles.empty}
                    imageStyle={styles.picture}
                  />
                )}
                <Popular articles={popular.data?.records ?? []} />
              </>
            )}
          </ScrollView>
          <FaqFeedbackButton />
        </>
      )}
    </SafeAreaViewPage>
  );
}

const useSearch = () => {
  // `key` makes repeated searches for the same keyword distinct
  const [latest, setLatest] = useState({ keyword: '', key: 0 });
  const [debounced, setDebounced] = useState(latest);
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(latest), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [latest]);

  const { keyword } = latest;
  const found = useRequest(
    () => searchHelpArticles({ keyword: debounced.keyword, pageNum: 1, pageSize: 20 }),
    [debounced],
    { when: debounced.keyword !== '' },
  );
  return {
    keyword,
    loading: debounced !== latest || found.loading,
    results: found.data?.records ?? [],
    found,
    search: (text: string) => {
      const typed = text.trim();
      if (typed) setLatest(({ key }) => ({ keyword: typed, key: key + 1 }));
    },
    clear: () => setLatest(({ key }) => ({ keyword: '', key: key + 1 })),
  };
};

type ListProps = { articles: readonly HelpArticle[] };

function Results({ articles, keyword }: ListProps & { keyword: string }) {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const { bg, primary } = useTheme();
  return (
    <>
      <ThemeAppText bold fontSize={18} lineHeight={26}>
        {t('faq.search.article')}
      </ThemeAppText>
      {articles.map(({ id, title, content }) => (
        <Touchable
          key={id}
          onPress={() => push('FaqArticleDetail', { articleId: id })}
          style={[styles.result, { backgroundColor: bg.bgColorSecondary }]}
        >
          <HighlightedText bold fontSize={16} lineHeight={24} keyword={keyword} highlight={primary}>
            {title}
          </HighlightedText>
          <HighlightedText
            tone="secondary"
            lineHeight={20}
            numberOfLines={3}
            keyword={keyword}
            highlight={primary}
          >
            {getSearchSnippet(content ?? '', keyword)}
          </HighlightedText>
        </Touchable>
      ))}
    </>
  );
}

function Popular({ articles }: ListProps) {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const { bg, primary } = useTheme();
  if (!articles.length) return null;
  return (
    <>
      <ThemeAppText bold fontSize={18} lineHeight={26}>
        {t('faq.search.hotTitle')}
      </ThemeAppText>
      <View style={[styles.popular, { backgroundColor: bg.bgColorSecondary }]}>
        {articles.map(({ id, title }) => (
          <Touchable
            key={id}
            onPress={() => push('FaqArticleDetail', { articleId: id })}
            style={styles.topic}
          >
            <View style={[styles.badge, { backgroundColor: primary }]}>
              <SvgIcon name="comment" size={13} color="#FFFFFF" />
            </View>
            <ThemeAppText lineHeight={20} style={styles.words}>
              {title}
            </ThemeAppText>
          </Touchable>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
  },
  bar: { flex: 1 },
  content: { gap: 16, paddingTop: 22, paddingHorizontal: 16, paddingBottom: FEEDBACK_BUTTON_SPACE },
  result: { minHeight: 119, gap: 8, padding: 16, borderRadius: 16 },
  empty: { marginBottom: 28 },
  picture: { width: 122, height: 122 },
  popular: { paddingVertical: 8, paddingHorizontal: 16, borderRadius: 16 },
  topic: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  words: { flex: 1 },
});
