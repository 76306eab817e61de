import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedRef,
  useAnimatedStyle,
  useDerivedValue,
  useScrollOffset,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  getHelpArticleDetail,
  getHelpBigTagArticles,
  setHelpArticleLike,
  type HelpArticle,
} from '../../api';
import { FaqFeedbackButton, FEEDBACK_BUTTON_SPACE } from '../FaqFeedbackButton';
import { FaqArticleHeader } from './FaqArticleHeader';
import { FaqCatalogModal } from './FaqCatalogModal';
import { FaqHelpful } from './FaqHelpful';
import { FaqRichTextContent } from './FaqRichTextContent';
import { splitHtmlByH5, extractFaqCatalogFromHtml } from './sections';
import { useFaqShare } from './use-faq-share';
import { useSections } from './use-sections';

/** Help article with a table of contents. Links may replace it with another article. */
export function FaqArticleDetail() {
  const { articleId = '' } = useRouteParams<'FaqArticleDetail'>();
  return <Article key={articleId} articleId={articleId} />;
}

function Article({ articleId }: { articleId: string | number }) {
  const { t } = useTranslation('settings');
  const request = useRequest(() => getHelpArticleDetail(articleId), [articleId]);
  const { data: article } = request;
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const scrollY = useScrollOffset(scroller);
  const html = article?.content ?? '';
  const catalog = extractFaqCatalogFromHtml(html);
  const bodyTop = useRef(0);
  const sections = useSections(
    catalog.map(({ id }) => id),
    top => scroller.current?.scrollTo({ y: Math.max(0, bodyTop.current + top), animated: true }),
  );
  const [showsCatalog, setShowsCatalog] = useState(false);
  const share = useFaqShare(articleId, article?.title ?? '');

  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        children: <BarTitle title={article?.title ?? ''} scrollY={scrollY} />,
        renderRight: article && (
          <View style={styles.icons}>
            {catalog.length > 0 && (
              <SvgIcon
                name="menu"
                size={16}
                label={t('faq.article.catalog')}
                onPress={() => setShowsCatalog(true)}
              />
            )}
            <SvgIcon
              name="share2"
              size={20}
              label={t('common:actions.share')}
              onPress={share.open}
            />
          </View>
        ),
      }}
    >
      <RequestView request={request}>
        {shown => (
          <Animated.ScrollView
            ref={scroller}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) =>
              sections.updateActive(nativeEvent.contentOffset.y - bodyTop.current)
            }
            contentContainerStyle={styles.content}
          >
            <FaqArticleHeader article={shown} />
            <View
              onLayout={({ nativeEvent }) => {
                bodyTop.current = nativeEvent.layout.y;
              }}
            >
              <FaqRichTextContent
                {...splitHtmlByH5(html)}
                flash={sections.flash}
                onAnchorLayout={sections.setTop}
              />
            </View>
            <Helpful article={shown} />
            <RelatedArticles article={shown} />
          </Animated.ScrollView>
        )}
      </RequestView>
      {(article || !request.loading) && <FaqFeedbackButton />}
      <FaqCatalogModal
        visible={showsCatalog}
        sections={catalog}
        activeSectionId={sections.active}
        onClose={() => setShowsCatalog(false)}
        onSelect={id => {
          setShowsCatalog(false);
          sections.select(id);
        }}
      />
    </SafeAreaViewPage>
  );
}

/** Title in the top bar. Fades in once the title of the page has scrolled away. */
function BarTitle({ title, scrollY }: { title: string; scrollY: SharedValue<number> }) {
  const shift = useDerivedValue(() => withTiming(scrollY.get() > 50 ? 0 : 20, { duration: 300 }));
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [50, 100], [0, 1], 'clamp'),
    transform: [{ translateY: shift.get() }],
  }));
  return (
    <View style={styles.barTitle} aria-hidden>
      <Animated.View style={[styles.line, style]}>
        <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
          {title}
        </ThemeAppText>
      </Animated.View>
    </View>
  );
}

/** Asks whether the article helped, once per visit. Hidden if the user has already said yes. */
function Helpful({ article }: { article: HelpArticle }) {
  const [voted, setVoted] = useState(false);
  const vote = useAction(async (helpful: boolean) => {
    const [error] = await setHelpArticleLike(article.id, helpful ? 1 : 0);
    if (!error) setVoted(true);
  });
  if (article.isLiked || voted) return null;
  return <FaqHelpful disabled={vote.busy} onChange={vote.run} />;
}

const MAX_RELATED = 3;

function RelatedArticles({ article: { id: own, bigTagId } }: { article: HelpArticle }) {
  const { t } = useTranslation('settings');
  const { replace } = useStack();
  const { bg } = useTheme();
  const { data } = useRequest(
    () =>
      getHelpBigTagArticles({ bigTagId: bigTagId ?? '', pageNum: 1, pageSize: MAX_RELATED + 1 }),
    [bigTagId, own],
    { when: Boolean(bigTagId) },
  );
  const related = (data?.records ?? []).filter(({ id }) => id !== own).slice(0, MAX_RELATED);
  if (related.length === 0) return null;
  return (
    <View>
      <View style={[styles.divider, { backgroundColor: bg.bgColorQuaternary }]} />
      <ThemeAppText bold fontSize={16} lineHeight={24} style={styles.relatedTitle}>
        {t('faq.relatedArticles')}
      </ThemeAppText>
      {related.map(({ id, title }, place) => (
        <Touchable
          key={id}
          onPress={() => replace('FaqArticleDetail', { articleId: id })}
          style={styles.related}
        >
          <ThemeAppText tone="secondary" lineHeight={20} numberOfLines={1}>
            {`${place + 1}.${title ?? ''}`}
          </ThemeAppText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  barTitle: {
    flex: 1,
    height: NAVIGATION_BAR_HEIGHT,
    // leaves room for the two icons
    marginHorizontal: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { maxWidth: '100%' },
  content: { padding: 16, paddingBottom: FEEDBACK_BUTTON_SPACE + 10 },
  divider: { height: 8, marginHorizontal: -16, marginVertical: 24 },
  relatedTitle: { marginBottom: 8 },
  related: { minHeight: 32, justifyContent: 'center' },
});
