import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { resetTo, useStack } from '@/core/navigation/navigation';
import { isUnanswered } from '@/core/request/result';
import { createLoginCheck, useUserInfo } from '@/core/stores/session';
import { getUserProfile, type UserProfile } from '@/features/account/api';
import { UserInfoItem } from '@/features/account/shared/UserInfoItem';
import { useTranslation } from '@/localisation/i18n';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Counts } from './Counts';
import { HomePageWrapper } from './HomePageWrapper';
import { UserContents } from './UserContents';

/**
 * Profile of the logged-in user, reloaded when the stored user changes. If the server rejects the request, the
 * user is logged out. If no response arrives, they stay logged in.
 */
const useOwnProfile = () => {
  const user = useUserInfo(session => session.user);
  const { isOnTop } = useStack();
  const request = useRequest(
    async () => {
      const isSameLogin = createLoginCheck();
      const response = await getUserProfile(user?.id ?? '');
      const [error] = response;
      // while another screen is on top, keep the login and the old profile
      if (error && !isUnanswered(error) && isSameLogin() && isOnTop()) {
        await useUserInfo.getState().logout();
        resetTo('CodeLogin');
      }
      return response;
    },
    [user],
    { when: Boolean(user) },
  );
  const [profile, setProfile] = useState<UserProfile>();
  if (request.data && request.data !== profile) setProfile(request.data);
  return { user, profile, request };
};

/** Public profile of the logged-in user, with their articles. */
export function HomePage() {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const { user, profile, request } = useOwnProfile();
  if (!profile || !user) {
    return (
      <SafeAreaViewPage topNavBarProps={{}}>
        {request.error ? (
          <RequestView request={request}>{() => null}</RequestView>
        ) : (
          <Loading fill text={t('common:loading.loading')} />
        )}
      </SafeAreaViewPage>
    );
  }
  return (
    <HomePageWrapper
      action={
        <SvgIcon
          name="setting"
          width={22}
          height={19}
          label={t('title')}
          onPress={() => push('Settings')}
        />
      }
    >
      <MyAccountInfo user={profile} />
      <UserContents userId={user.id} />
    </HomePageWrapper>
  );
}

function MyAccountInfo({ user }: { user: UserProfile }) {
  const { t } = useTranslation('user');
  const { primary, secondary, bg } = useTheme();
  const { push } = useStack();
  const province = user.ipRegion?.province;
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <View
          style={[styles.frame, { borderColor: primary, backgroundColor: bg.bgColorSecondary }]}
        >
          <UserAvatar url={user.avatar ?? ''} size={60} />
        </View>
        <View style={styles.names}>
          <ThemeAppText role="heading" bold numberOfLines={1} fontSize={18} lineHeight={24}>
            {user.nickname}
          </ThemeAppText>
          {user.userId && <UserInfoItem label="UID" value={user.userId} />}
          {user.organizationName && (
            <UserInfoItem
              isCopy={false}
              label={t('homepage.broker')}
              value={user.organizationName}
            />
          )}
        </View>
      </View>
      <Counts followers={user.followerCnt} following={user.followingCnt} />
      <View style={styles.about}>
        <ThemeAppText tone="secondary" lineHeight={22} style={styles.words}>
          {t('homepage.nothing')}
        </ThemeAppText>
        <Button
          type="default"
          containerStyle={styles.edit}
          style={styles.pill}
          contentStyle={styles.tight}
          textStyle={{ fontSize: 12, color: secondary }}
          onPress={() => push('EditPage')}
        >
          {t('common:actions.edit')}
        </Button>
      </View>
      {province && province !== 'Reserved' && (
        <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary">
          {`${t('homepage.ipLocation')}：${province}`}
        </ThemeAppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 20 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  frame: {
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  names: { flex: 1, gap: 2 },
  about: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  edit: { minWidth: 52 },
  pill: { height: 24, borderRadius: 16 },
  tight: { paddingHorizontal: 8 },
});
