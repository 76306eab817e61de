import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRouteParams } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { captureAct } from '@/core/services/analytics';
import { Button } from '@/ui/buttons/Button';
import { FieldText } from '@/ui/inputs/FieldText';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { submitComment } from '../api';
import { useLeaveGuard } from '../writing/use-leave-guard';

/** Editor for a comment or a reply, which is published after a review. */
export function PublishComment() {
  const { articleId = '', parentCommentId = '', userName } = useRouteParams<'PublishComment'>();
  const { bg } = useTheme();
  const { ToastSuccess, ToastOffline, showLoading, hideLoading } = useToast();
  const [content, setContent] = useState('');
  const isBlank = !content.trim();

  const submit = useAction(async () => {
    captureAct('community_publish_comment', '发表评论', { article_id: articleId });
    if (isBlank) {
      ToastOffline('请输入评论内容');
      return false;
    }
    showLoading('正在提交...');
    const [failure] = await makeOnce({
      kind: `comment/${articleId}`,
      summary: [content],
      isWanted: () => true,
      send: quiet => submitComment({ articleId, content, parentCommentId }, quiet),
      isReviewed: true,
    });
    hideLoading();
    if (!failure) ToastSuccess('已提交评论，等待审核');
    return !failure;
  });
  // stay until the response arrives, so that a rejected comment can be sent again
  const { leave } = useLeaveGuard(submit.busy, () => {});
  const send = async () => {
    if (!(await submit.run())) return;
    leave();
    // `leave` does nothing while another screen is on top: clear the editor, so that nothing is sent twice
    setContent('');
  };
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: parentCommentId ? '回复评论' : '发表评论',
        renderRight: (
          <Button
            type="primary"
            strength={isBlank ? 0.5 : 1}
            containerStyle={styles.submit}
            style={styles.pill}
            onPress={send}
          >
            发表
          </Button>
        ),
      }}
    >
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <FieldText
            autoFocus
            multiline
            numberOfLines={6}
            value={content}
            onChangeText={setContent}
            placeholder={parentCommentId && userName ? `回复 @${userName}` : '说说你的看法'}
            style={styles.field}
          />
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            发言请保持友善
          </ThemeAppText>
        </View>
      </KeyboardScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  submit: { width: 60 },
  pill: { height: 28, borderRadius: 16 },
  content: { padding: 16 },
  card: { minHeight: 300, gap: 12, padding: 16, borderRadius: 16 },
  field: {
    flexGrow: 1,
    flexShrink: 0,
    flexBasis: 'auto',
    height: 'auto',
    minHeight: 144,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
  },
});
