import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import type { UserProfile } from '@/features/account/api';
import { UserFollowStatus } from '@/features/account/shared/UserFollowStatus';
import { UserInfoItem } from '@/features/account/shared/UserInfoItem';
import { useTranslation } from '@/localisation/i18n';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { Counts } from './Counts';

const VERIFIED = 1;
const OFFICIAL = 1;

type Props = {
  user: UserProfile;
  isOfficial?: number;
  /** Called after the user was followed or unfollowed. */
  onFollow: () => void;
};

/** Header of another user's profile, with a follow button. */
export function OtherAccountInfo({ user, isOfficial, onFollow }: Props) {
  const { t } = useTranslation('user');
  const { primary, bg } = useTheme();
  const isVerified = user.certificationStatus === VERIFIED;
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <View
          style={[
            styles.frame,
            { borderColor: isVerified ? primary : '#606266', backgroundColor: bg.bgColorSecondary },
          ]}
        >
          <UserAvatar url={user.avatar} size={80} />
          <View style={styles.tagPlace}>
            <View
              style={[styles.tag, { backgroundColor: isVerified ? primary : COLORS.textTertiary }]}
            >
              <ThemeAppText numberOfLines={1} fontSize={11} lineHeight={16}>
                {t(`common:user.authStatus.${isVerified ? 'verified' : 'unverified'}`)}
              </ThemeAppText>
            </View>
          </View>
        </View>
        <View style={styles.names}>
          <ThemeAppText role="heading" bold numberOfLines={1} fontSize={20} lineHeight={28}>
            {user.nickname || maskAccount(user.username)}
          </ThemeAppText>
          <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={18} tone="secondary">
            {user.organizationName || '-'}
          </ThemeAppText>
          <UserInfoItem label="UID" value={user.userId} />
          {isOfficial === OFFICIAL && <OfficialTag />}
        </View>
      </View>
      <View style={styles.about}>
        <ThemeAppText lineHeight={20} tone="secondary">
          {t('homepage.nothing')}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary">
          {`${t('homepage.ipLocation')}  ${user.ipRegion?.province ?? ''}`}
        </ThemeAppText>
      </View>
      <View style={styles.follow}>
        <Counts followers={Number(user.followerCnt) || 0} following={user.followingCnt} />
        <UserFollowStatus userId={user.userId} onChangeStatus={onFollow} />
      </View>
    </View>
  );
}

function OfficialTag() {
  const { secondary } = useTheme();
  return (
    <View style={[styles.official, { backgroundColor: `${secondary}40` }]}>
      <SvgIcon name="officialBadge" size={12} />
      <ThemeAppText fontSize={11} lineHeight={16} color={secondary}>
        官方
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 20 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  frame: {
    width: 84,
    height: 84,
    borderRadius: 42,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // wider than the avatar, so that a long tag extends equally on both sides
  tagPlace: { position: 'absolute', bottom: -10, left: -20, right: -20, alignItems: 'center' },
  tag: { height: 20, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 10 },
  names: { flex: 1, gap: 2 },
  about: { gap: 4, marginTop: 4 },
  follow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  official: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: 4,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 4,
  },
});
