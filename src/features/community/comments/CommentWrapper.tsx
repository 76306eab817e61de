import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { TextLink } from '@/ui/buttons/TextLink';
import { ThemeAppText } from '@/ui/theme/components';
import { Empty } from '@/ui/widgets/Empty';
import type { ArticleComment } from '../api';
import { CommentItem } from './CommentItem';
import { idOfComment } from './known-comments';

type Props = {
  totalComment: number | string;
  commentList: readonly ArticleComment[];
  /** There has been no answer yet. */
  isLoading: boolean;
  /** When given, they could not be read. */
  reloadComments?: () => void;
};

/** The comments of an article under their number. */
export function CommentWrapper(props: Props) {
  const { totalComment, commentList, isLoading, reloadComments } = props;
  const { t } = useTranslation('community');
  const { push } = useStack();
  const answer = ({ articleId, nickname, username }: ArticleComment, parentCommentId: string) =>
    push('PublishComment', {
      articleId,
      parentCommentId,
      userName: nickname || maskAccount(username),
    });
  return (
    <View style={styles.block}>
      <ThemeAppText bold fontSize={16} lineHeight={22} role="heading">
        {`${t('detail.allComments')} (${totalComment})`}
      </ThemeAppText>
      {commentList.map(comment => (
        <CommentItem
          key={idOfComment(comment)}
          comment={comment}
          onCommentPress={id => answer(comment, id)}
        />
      ))}
      {!commentList.length &&
        (isLoading ? (
          <WaveLoading size={24} style={styles.empty} />
        ) : (
          <View style={styles.empty}>
            <Empty
              type="comment"
              desc={reloadComments ? t('common:error.requestFailed') : t('detail.emptyText')}
            />
            {reloadComments && (
              <TextLink onPress={reloadComments}>{t('common:actions.reload')}</TextLink>
            )}
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 20, paddingHorizontal: 16, paddingVertical: 16 },
  empty: { alignItems: 'center', gap: 8, marginVertical: 70 },
});
