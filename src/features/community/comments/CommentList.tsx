import { ScrollView, StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FOOTER_HEIGHT, FooterBar } from '../article/FooterBar';
import { useArticleComment } from '../article/use-article-comment';
import { CommentWrapper } from './CommentWrapper';

/** All comments of an article, page by page. */
export function ComponentList() {
  const { text } = useTheme();
  const { articleId = '', title } = useRouteParams<'CommentList'>();
  const { article, refresh, isLast, isLoadingMore, handleScroll, handleTouch, ...comments } =
    useArticleComment({ articleId, size: 20 });
  const line = <View style={[styles.line, { backgroundColor: text.textColorPrimary }]} />;
  return (
    <SafeAreaViewPage showTopBgImg bottomInset={false} topNavBarProps={{ title, align: 'left' }}>
      {article ? (
        <>
          <ScrollView onScroll={handleScroll} onTouchStart={handleTouch} scrollEventThrottle={16}>
            <CommentWrapper {...comments} />
            {isLoadingMore && (
              <View style={styles.end}>
                <ThemeAppText fontSize={12}>正在加载更多</ThemeAppText>
                <WaveLoading size={16} />
              </View>
            )}
            {isLast && comments.commentList.length > 0 && (
              <View style={styles.end}>
                {line}
                <ThemeAppText fontSize={12}>已经到底了</ThemeAppText>
                {line}
              </View>
            )}
            <View style={styles.space} />
          </ScrollView>
          <View style={styles.footer}>
            <FooterBar
              isCommentListPage
              article={article}
              commentCount={comments.totalComment}
              refresh={refresh}
            />
          </View>
        </>
      ) : (
        <Loading fullscreen text="正在加载数据..." />
      )}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  end: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  line: { width: 20, height: 0.5 },
  space: { height: FOOTER_HEIGHT + 20 },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
