import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { captureAct } from '@/core/services/analytics';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { PricePercent } from '@/ui/widgets/PricePercent';
import type { Article } from '../api';
import { IconDisc } from './IconDisc';

/** Row for one of the most liked articles, with its linked project. */
export function HotTopicItem({ article }: { article: Article }) {
  const { push } = useStack();
  const { id, title, projectCode, priceChangePercent } = article;
  const open = () => {
    captureAct('community_hot_topic_article', '热门话题文章', { article_id: id });
    push('CommunityDetail', { articleId: id });
  };
  return (
    <Touchable touchMargin={4} onPress={open} style={styles.row}>
      <IconDisc name="topic" />
      <ThemeAppText numberOfLines={1} lineHeight={20} style={styles.title}>
        {title}
      </ThemeAppText>
      {Boolean(projectCode) && (
        <View style={styles.project}>
          <ThemeAppText fontSize={12} lineHeight={18}>
            {projectCode}
          </ThemeAppText>
          <PricePercent percent={priceChangePercent ?? 0} fontSize={12} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  project: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
