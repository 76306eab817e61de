import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { UserInfoItem } from '@/features/account/shared/UserInfoItem';
import { useTranslation } from '@/localisation/i18n';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

const AVATAR = 56;
const GAP = 16;
/**
 * Height of the UID row. It is positioned over the profile link instead of inside it, so that screen readers
 * reach its copy button.
 */
const ID_HEIGHT = 18;

/** User details with links to the home page and the invite code. */
export function UserInfo() {
  const { t } = useTranslation();
  const { push } = useStack();
  const { primary, text } = useTheme();
  const { user, isVerified } = useUserInfo();
  if (!user) return null;
  return (
    <View style={styles.row}>
      <View style={styles.user}>
        <Touchable onPress={() => push('HomePage')} style={styles.page}>
          <View style={styles.avatar}>
            <UserAvatar
              url={user.avatar}
              size={AVATAR}
              borderWidth={2}
              borderColor={isVerified ? primary : text.textColorSecondary}
            />
            <View
              style={[
                styles.status,
                { backgroundColor: isVerified ? primary : COLORS.textTertiary },
              ]}
            >
              <ThemeAppText fontSize={11} lineHeight={20} color="#FFFFFF" numberOfLines={1}>
                {t(isVerified ? 'status.verified' : 'status.unverified')}
              </ThemeAppText>
            </View>
          </View>
          <View style={styles.words}>
            <View style={styles.name}>
              <ThemeAppText fontSize={16} bold numberOfLines={1} style={styles.shrinks}>
                {user.nickname || user.username}
              </ThemeAppText>
              <SvgIcon name="rightArrow" width={10} height={9} style={styles.arrow} />
            </View>
            <ThemeAppText fontSize={12} tone="secondary" numberOfLines={1}>
              {user.organizationName || t('empty.noOrganization')}
            </ThemeAppText>
          </View>
        </Touchable>
        <View style={styles.id} pointerEvents="box-none">
          <UserInfoItem label="UID" value={user.id} />
        </View>
      </View>
      {user.userCode && (
        <IconButton
          icon={
            <Svg width={15} height={15} viewBox="0 0 15 15" aria-hidden>
              <Rect
                x="0.75"
                y="3"
                width="13.5"
                height="9"
                rx="2"
                stroke="#C4A4FF"
                strokeWidth="1.5"
                fill="none"
              />
              <Path
                d="M3.5 6H6.5M3.5 9H8.5M10.5 5V10"
                stroke="#C4A4FF"
                strokeWidth="1.4"
                strokeLinecap="round"
              />
            </Svg>
          }
          label={t('tabbar:account.inviteCode')}
          gap={4}
          onPress={() => push('InvitationCode')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 26 },
  user: { flex: 1 },
  page: { flexDirection: 'row', gap: GAP },
  id: { position: 'absolute', left: AVATAR + GAP, right: 0, bottom: 0 },
  avatar: { alignItems: 'center' },
  status: { position: 'absolute', bottom: -10, height: 20, paddingHorizontal: 8, borderRadius: 10 },
  words: {
    flex: 1,
    minHeight: AVATAR,
    paddingBottom: ID_HEIGHT,
    justifyContent: 'space-between',
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  arrow: { flexShrink: 0 },
});
