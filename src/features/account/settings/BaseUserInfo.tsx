import { StyleSheet, View } from 'react-native';
import type { UserRecord } from '@/core/api/user';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  user: UserRecord | null;
  /** Line below the row. Set by `SettingsWrapper`. */
  divider?: boolean;
};

/** Row with avatar, nickname and id of the user. */
export function BaseUserInfo({ user, divider }: Props) {
  const { primary, bg } = useTheme();
  return (
    <View
      style={[
        styles.row,
        divider && { borderBottomWidth: 1, borderBottomColor: bg.bgColorTertiary },
      ]}
    >
      <UserAvatar url={user?.avatar} size={52} borderWidth={2} borderColor={primary} />
      <View style={styles.texts}>
        <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
          {user?.nickname || '未设置昵称'}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" numberOfLines={1}>
          {`UID：${user?.id ?? ''}`}
        </ThemeAppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
});
