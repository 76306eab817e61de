import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { QUIET } from '@/core/request/carry-out';
import { recordsOf } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { Touchable } from '@/ui/buttons/Touchable';
import { Loading } from '@/ui/Loading';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  getArticleCommentDetail,
  getCommentReply,
  likeComment,
  unlikeComment,
  type ArticleComment,
} from '../api';
import { Count } from '../Count';
import { idOfComment, knownComments } from './known-comments';

type Props = {
  comment: ArticleComment;
  /** Replies cannot be replied to. */
  isReply?: boolean;
  /** Called with the comment's id, to write a reply. */
  onCommentPress?: (id: string) => void;
};

/** Comment with its replies. */
export function CommentItem({ comment, isReply = false, onCommentPress }: Props) {
  const id = idOfComment(comment);
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { liked, likeCount, replyCount } = knownComments.useFacts(id) ?? comment;
  const like = useLike(id, liked);
  const { province } = comment.ipRegion ?? {};
  return (
    <View style={styles.row}>
      <UserAvatar
        url={comment.avatar}
        size={36}
        isOfficial={comment.isOfficial}
        officialIconSize={13}
        backgroundColor={bg.bgColorTertiary}
      />
      <View style={styles.column}>
        <ThemeAppText numberOfLines={1} fontSize={16} lineHeight={22}>
          {comment.nickname || maskAccount(comment.username)}
        </ThemeAppText>
        <ThemeAppText selectable lineHeight={22}>
          {comment.content}
        </ThemeAppText>
        <View style={styles.footer}>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.place}>
            {[comment.createTime, province].filter(Boolean).join('  ')}
          </ThemeAppText>
          <Count
            icon={liked ? 'like2' : 'like'}
            label={t('common:actions.like')}
            pressed={Boolean(liked)}
            count={likeCount}
            onPress={like}
          />
          {!isReply && (
            <Count
              icon="comment"
              label={t('common:actions.reply')}
              count={replyCount}
              onPress={() => onCommentPress?.(id)}
            />
          )}
        </View>
        {!isReply && <Replies articleId={comment.articleId} commentId={id} />}
      </View>
    </View>
  );
}

const useLike = (id: string, liked: boolean) => {
  const { Toast } = useToast();
  const change = useAction(async () => {
    const [failure] = await (liked ? unlikeComment : likeComment)(id);
    if (!failure) {
      Toast.show({ kind: 'info', message: liked ? '已取消点赞' : '已点赞', duration: 1.2 });
    }
    // also after a failure, as the change may have been made all the same
    await getArticleCommentDetail(id, failure ? QUIET : undefined);
  });
  return () => void change.run();
};

/** Shows the first reply, and loads the others on request. */
function Replies({ articleId, commentId }: { articleId: string; commentId: string }) {
  const { bg } = useTheme();
  const [wantsAll, setWantsAll] = useState(false);
  const query = { current: 1, articleId, commentId };
  const first = useRequest(() => getCommentReply({ ...query, size: 1 }), [commentId]);
  const total = Number(first.data?.total) || 0;
  const all = useRequest(() => getCommentReply({ ...query, size: total }), [commentId], {
    when: wantsAll,
  });
  const replies = recordsOf(all.data ?? first.data);
  const isLoading = wantsAll && all.loading;
  if (!replies.length) return null;
  return (
    <View style={styles.replies}>
      {replies.map(reply => (
        <CommentItem key={idOfComment(reply)} isReply comment={reply} />
      ))}
      {isLoading && <Loading size={20} style={styles.loading} />}
      {!isLoading && replies.length < total && (
        <Touchable
          onPress={() => (wantsAll ? void all.reload() : setWantsAll(true))}
          style={[styles.all, { backgroundColor: bg.bgColorSecondary }]}
        >
          <ThemeAppText fontSize={12} lineHeight={18}>
            {`查看全部${total}条回复`}
          </ThemeAppText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  column: { flex: 1, gap: 4 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  place: { flex: 1 },
  replies: { gap: 14, marginTop: 12 },
  loading: { height: 28, alignSelf: 'flex-start' },
  all: {
    alignSelf: 'flex-start',
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 10,
  },
});
