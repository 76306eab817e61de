import { StyleSheet, View } from 'react-native';
import type { RequestState } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { reportArticle, type Article } from '@/features/community/api';
import { CommunityCard } from '@/features/community/shared/CommunityCard';
import { WaterfallList } from '@/media/lists/WaterfallList';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { RequestEmpty } from '@/ui/RequestView';
import { Empty } from '@/ui/widgets/Empty';
import { Outline } from './Outline';

const REASONS = ['违法违规', '色情低俗', '垃圾广告', '无意义水帖子', '其他问题'];

type Props = {
  list: readonly Article[];
  /** Request that loads the list. */
  request: RequestState<unknown>;
  onRemove: (id: string) => void;
};

/** Most liked articles in two columns. */
export function CommunityListSection({ list, request, onRemove }: Props) {
  const { showActionSheet } = useActionSheet();
  const { ToastSuccess } = useToast();

  const report = async ({ id }: Article, reason: string) => {
    const [failure] = await reportArticle(id, reason);
    if (failure) return;
    ToastSuccess('举报成功, 我们会尽快处理');
    onRemove(id);
  };
  const showReasons = (article: Article) =>
    showActionSheet({
      description: '选择举报此帖的原因',
      actions: REASONS.map(name => ({ name })),
      closeOnClickAction: true,
      onSelect: ({ name }) => {
        if (name) void report(article, name);
      },
    });

  if (request.loading && !request.data) {
    return (
      <View style={styles.outlines}>
        <Outline style={styles.outline} />
        <Outline style={styles.outline} />
      </View>
    );
  }
  if (request.error && !request.data)
    return <RequestEmpty request={request} style={styles.empty} />;
  if (!list.length) {
    return (
      <Empty
        type="article"
        desc="暂无社区动态 "
        style={styles.empty}
        imageStyle={{ width: 94, height: 92 }}
      />
    );
  }
  return (
    <View>
      <WaterfallList
        data={list}
        scrollEnabled={false}
        columnGap={12}
        rowGap={12}
        paddingLeft={16}
        paddingRight={16}
        renderItem={(article, index) => (
          <CommunityCard
            item={article}
            index={index}
            onActionPress={option =>
              option === 'report' ? showReasons(article) : onRemove(article.id)
            }
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: 70 },
  outlines: { flexDirection: 'row', gap: 12 },
  outline: { flex: 1, height: 230 },
});
