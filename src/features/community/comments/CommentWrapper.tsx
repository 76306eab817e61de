import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { RequestEmpty, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { Empty } from '@/ui/widgets/Empty';
import type { ArticleComment } from '../api';
import { CommentItem } from './CommentItem';
import { idOfComment } from './known-comments';

type Props = {
  totalComment: number | string;
  commentList: readonly ArticleComment[];
  /** Outcome of loading the comments. */
  request: RequestOutcome;
};

/** Comments of an article below a heading with their total number. */
export function CommentWrapper(props: Props) {
  const { totalComment, commentList, request } = props;
  const { t } = useTranslation('community');
  const { push } = useStack();
  const reply = ({ articleId, nickname, username }: ArticleComment, parentCommentId: string) =>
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
          onCommentPress={id => reply(comment, id)}
        />
      ))}
      {!commentList.length &&
        (request.loading ? (
          <WaveLoading size={24} style={styles.empty} />
        ) : request.error ? (
          <RequestEmpty request={request} style={styles.empty} />
        ) : (
          <Empty type="comment" desc={t('detail.emptyText')} style={styles.empty} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 20, paddingHorizontal: 16, paddingVertical: 16 },
  empty: { marginVertical: 70 },
});
