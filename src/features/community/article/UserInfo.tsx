import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { UserFollowStatus } from '@/features/account/shared/UserFollowStatus';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { Article } from '../api';

/** Author and date of an article, with a follow button. */
export function UserInfo({ article }: { article: Article }) {
  const { bg } = useTheme();
  const { push } = useStack();
  const isOwn = useUserInfo(({ user }) => user?.id === article.userId);
  const { userId, avatar, nickName, userName, createTime } = article;
  const isOfficial = article.isOfficial ?? undefined;
  return (
    <View style={styles.row}>
      <Touchable
        disabled={isOwn}
        onPress={() => push('OtherPeoplesHomepage', { userId, isOfficial })}
        style={styles.person}
      >
        <UserAvatar
          url={avatar}
          size={36}
          isOfficial={isOfficial}
          officialIconSize={13}
          backgroundColor={bg.bgColorTertiary}
        />
        <View style={styles.words}>
          <ThemeAppText numberOfLines={1} lineHeight={20}>
            {nickName || maskAccount(userName)}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {createTime}
          </ThemeAppText>
        </View>
      </Touchable>
      {!isOwn && <UserFollowStatus userId={userId} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 16 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
});
