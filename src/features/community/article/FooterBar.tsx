import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { QUIET } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  favoriteArticle,
  getArticleDetail,
  likeArticle,
  unfavoriteArticle,
  unlikeArticle,
  type Article,
} from '../api';
import { Count } from '../Count';
import { useArticleNow } from '../shared/known-articles';

export const FOOTER_HEIGHT = 100;

/** Narrower windows have a smaller label, to leave room for large counts. */
const NARROW_WIDTH = 360;

/** Text of the comment button, by comment permission. */
const COMMENT_LABELS = {
  1: 'detail.addComment',
  2: 'publish.commentOptions.allowFollowers',
  3: 'detail.message.commentClosed',
} as const;

const CLOSED = 3;
const FOLLOWERS = 2;

const TOGGLES = {
  liked: {
    on: likeArticle,
    off: unlikeArticle,
    toasts: { on: 'detail.message.liked', off: 'detail.message.unliked' },
  },
  favorite: {
    on: favoriteArticle,
    off: unfavoriteArticle,
    toasts: { on: 'detail.message.favorited', off: 'detail.message.unfavorited' },
  },
} as const;

type Props = {
  article: Article;
  commentCount: number | string;
  /** Reloads the article. */
  refresh: () => Promise<void>;
  isCommentListPage?: boolean;
};

/** Bottom bar of an article, to comment, like and add to favourites. */
export function FooterBar({ article: given, commentCount, refresh, isCommentListPage }: Props) {
  const article = useArticleNow(given);
  const { t } = useTranslation('community');
  const { bg } = useTheme();
  const { push, goBack } = useStack();
  const { bottom } = useSafeAreaInsets();
  const isNarrow = useWindowDimensions().width < NARROW_WIDTH;
  const { ToastSuccess, ToastFail } = useToast();
  const { id, title, liked, favorite } = article;
  const isClosed = article.isOfficial === 1 || article.commentPermission === CLOSED;
  const commentLabel = isClosed
    ? COMMENT_LABELS[CLOSED]
    : COMMENT_LABELS[article.commentPermission as keyof typeof COMMENT_LABELS];

  const write = () => {
    if (isClosed) return ToastFail(t('detail.message.commentClosed'));
    if (article.commentPermission === FOLLOWERS) {
      return ToastFail(t('detail.message.onlyFollowersCanComment'));
    }
    return push('PublishComment', { articleId: id });
  };
  /** Buttons whose old state is shown until the article is reloaded. Presses on them are ignored. */
  const [stale] = useState(() => new Set<keyof typeof TOGGLES>());
  const toggle = useAction(async (what: keyof typeof TOGGLES) => {
    if (stale.has(what)) return;
    const way = article[what] ? 'off' : 'on';
    const [failure] = await TOGGLES[what][way](id);
    if (failure) {
      // the change may have been made all the same
      await getArticleDetail(id, QUIET);
      return;
    }
    ToastSuccess(t(TOGGLES[what].toasts[way]));
    stale.add(what);
    void refresh().finally(() => stale.delete(what));
  });
  return (
    <View
      style={[styles.bar, { backgroundColor: bg.bgColorSecondary, paddingBottom: bottom + 12 }]}
    >
      <Touchable onPress={write} style={[styles.entry, { backgroundColor: bg.bgColorTertiary }]}>
        <Pen />
        <ThemeAppText
          numberOfLines={2}
          fontSize={isNarrow ? 11 : 14}
          lineHeight={16}
          style={styles.words}
        >
          {commentLabel && t(commentLabel)}
        </ThemeAppText>
      </Touchable>
      <View style={styles.counts}>
        <Count
          below
          icon={isCommentListPage ? 'commentList' : 'comment'}
          label={t(isCommentListPage ? 'community:detail.toArticle' : 'community:detail.comments')}
          count={commentCount}
          onPress={() =>
            isCommentListPage ? goBack() : push('CommentList', { articleId: id, title })
          }
        />
        <Count
          below
          icon={liked ? 'like2' : 'like'}
          label={t('common:actions.like')}
          count={article.likeCount}
          pressed={Boolean(liked)}
          onPress={() => void toggle.run('liked')}
        />
        <Count
          below
          icon={favorite ? 'star2' : 'star'}
          label={t('common:actions.favorite')}
          count={article.favoriteCount}
          pressed={Boolean(favorite)}
          onPress={() => void toggle.run('favorite')}
        />
      </View>
    </View>
  );
}

function Pen() {
  return (
    <Svg width={12} height={13} viewBox="0 0 12 13" aria-hidden>
      <Path
        d="M1 12H11M2 9.5L2.5 7L8.5 1L10.5 3L4.5 9L2 9.5Z"
        stroke="#E9E8EB"
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: FOOTER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 16,
  },
  entry: {
    width: '60%',
    flexShrink: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 13,
  },
  words: { flexShrink: 1 },
  counts: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
});
