import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { isVideo } from '@/media/files/kinds';
import { AutoHeightImage } from '@/media/images/AutoHeightImage';
import { showImagePreview } from '@/media/preview/store';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { Article } from '../api';
import { CommentWrapper } from '../comments/CommentWrapper';
import { FooterBar } from './FooterBar';
import { RelatedProducts } from './RelatedProducts';
import { TagList } from './TagList';
import { useArticleComment } from './use-article-comment';
import { useMoreMenu } from './use-more-menu';
import { UserInfo } from './UserInfo';
import { VideoCard } from './VideoCard';

/** One article with its first comments. */
export function CommunityDetail() {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { articleId = '' } = useRouteParams<'CommunityDetail'>();
  const { article, refresh, ...comments } = useArticleComment({ articleId });
  const openMenu = useMoreMenu();
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset={false}
      topNavBarProps={{
        children: article && <BarTitle article={article} scrollY={scrollY} />,
        renderRight: (
          <SvgIcon
            name="more"
            size={20}
            label={t('common:actions.more')}
            onPress={() => article && openMenu(article)}
          />
        ),
      }}
    >
      {article ? (
        <>
          <Animated.ScrollView onScroll={onScroll} scrollEventThrottle={16}>
            <View style={styles.article}>
              <View style={styles.head}>
                {article.isOfficial === 1 && <OfficialTag />}
                <ThemeAppText
                  role="heading"
                  bold
                  selectable
                  fontSize={18}
                  lineHeight={22}
                  style={styles.title}
                >
                  {article.title}
                </ThemeAppText>
              </View>
              <UserInfo article={article} />
              <TagList tags={article.tags} />
              <ThemeAppText selectable fontSize={15} lineHeight={24} style={styles.text}>
                {article.content}
              </ThemeAppText>
              <Files images={article.images ?? []} />
              {Boolean(article.riskWarning && article.riskTip) && (
                <ThemeAppText fontSize={12} lineHeight={22} tone="secondary">
                  {`风险提示：${article.riskTip}`}
                </ThemeAppText>
              )}
            </View>
            {Boolean(article.relationProjectId) && <RelatedProducts project={article} />}
            <View style={[styles.band, { backgroundColor: bg.bgColorQuaternary }]} />
            <CommentWrapper {...comments} />
          </Animated.ScrollView>
          <FooterBar article={article} commentCount={comments.totalComment} refresh={refresh} />
        </>
      ) : (
        <Loading fullscreen text={t('loading.loading')} />
      )}
    </SafeAreaViewPage>
  );
}

/** Title in the top bar. Fades in as the article's own title scrolls out of view. */
function BarTitle({ article, scrollY }: { article: Article; scrollY: SharedValue<number> }) {
  const look = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [50, 100], [0, 1], 'clamp'),
    transform: [{ translateY: withTiming(scrollY.get() > 50 ? 0 : 20, { duration: 300 }) }],
  }));
  return (
    <Animated.View aria-hidden style={[styles.barTitle, look]}>
      {article.isOfficial === 1 && <OfficialTag />}
      <ThemeAppText bold numberOfLines={1} fontSize={18} lineHeight={22} style={styles.title}>
        {article.title}
      </ThemeAppText>
    </Animated.View>
  );
}

function OfficialTag() {
  return (
    <View style={styles.official}>
      <ThemeAppText bold fontSize={12} lineHeight={18} color="#FFFFFF">
        官方
      </ThemeAppText>
    </View>
  );
}

/** Pictures and videos in their original order. Pressing a picture opens the full-screen preview. */
function Files({ images }: { images: readonly string[] }) {
  const { t } = useTranslation();
  const pictures = images.filter(file => !isVideo(file));
  return images.map((file, place) => (
    <View key={`${place} ${file}`} style={styles.file}>
      {isVideo(file) ? (
        <VideoCard url={file} index={place} />
      ) : (
        <Touchable
          activeOpacity={0.9}
          accessibilityLabel={t('common:media.openPicture')}
          onPress={() =>
            showImagePreview({ images: pictures, startPosition: pictures.indexOf(file) })
          }
        >
          <AutoHeightImage isMinio uri={file} style={styles.picture} />
        </Touchable>
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  article: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flexShrink: 1, minWidth: 0 },
  text: { marginTop: 16, marginBottom: 16 },
  file: { marginBottom: 16 },
  picture: { borderRadius: 14 },
  band: { height: 16 },
  barTitle: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  official: {
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: 'rgba(233, 232, 235, 0.2)',
  },
});
