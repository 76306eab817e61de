import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { isVideo } from '@/media/files/kinds';
import { AutoHeightImage } from '@/media/images/AutoHeightImage';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { Article } from '../api';
import { useArticleNow } from '../shared/known-articles';

/** Article card whose picture keeps its aspect ratio. */
export function ArticleItem({ article: given }: { article: Article }) {
  const article = useArticleNow(given);
  const { bg, primary, text } = useTheme();
  const { push } = useStack();
  const { id, title, content, images, nickName, userName, avatar, liked, likeCount } = article;
  const picture = images?.find(file => !isVideo(file));
  const color = liked ? primary : text.textColorPrimary;
  return (
    <Touchable
      accessibilityLabel={title}
      onPress={() => push('CommunityDetail', { articleId: id })}
      style={[styles.tile, { backgroundColor: bg.bgColorSecondary }]}
    >
      {picture && <AutoHeightImage isMinio uri={picture} />}
      <View style={styles.words}>
        <ThemeAppText numberOfLines={2} lineHeight={20}>
          {title}
        </ThemeAppText>
        {!images && Boolean(content) && (
          <ThemeAppText numberOfLines={3} fontSize={12} lineHeight={18}>
            {content}
          </ThemeAppText>
        )}
        {Boolean(article.relationProjectId) && (
          <View style={styles.row}>
            <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={18} style={styles.name}>
              {article.projectCode || article.relationProjectId}
            </ThemeAppText>
            <ThemeAppText fontSize={12} lineHeight={18} color={COLORS.red}>
              {`${(Number(article.priceChangePercent) || 0).toFixed(2)}%`}
            </ThemeAppText>
          </View>
        )}
        <View style={styles.row}>
          <UserAvatar url={avatar} size={22} backgroundColor={bg.bgColorTertiary} />
          <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={18} style={styles.name}>
            {nickName || (userName ? maskAccount(userName) : '用户')}
          </ThemeAppText>
          <SvgIcon name="like" size={14} color={color} />
          <ThemeAppText fontSize={12} lineHeight={18} color={color}>
            {likeCount ?? 0}
          </ThemeAppText>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: 12, overflow: 'hidden' },
  words: { gap: 6, padding: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
});
