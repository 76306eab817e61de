import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { PermissionType, requestPermissionsWithAlert } from '@/core/permissions/permissions';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { Picture } from '@/media/images/Picture';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useTheme } from '@/ui/theme/theme';
import { SettingItem } from '../shared/SettingItem';
import { SettingsWrapper } from '../shared/SettingsWrapper';

/** Public profile of the user: avatar and nickname. */
export function EditPage() {
  const { t } = useTranslation('user');
  const { primary, secondary } = useTheme();
  const { push } = useStack();
  const user = useUserInfo(session => session.user);

  const changeAvatar = useAction(async () => {
    const allowed = await requestPermissionsWithAlert([
      {
        type: PermissionType.PHOTO_LIBRARY,
        label: t('common:permission.album'),
        description: t('common:permission.albumAvatarDescription'),
      },
    ]);
    if (allowed) push('Avatar');
  });
  const placeholder = <SvgIcon name="user" size={44} color={secondary} />;

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('editPage.pageTitle') }}>
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <Touchable accessibilityLabel={t('avatar.pageTitle')} onPress={changeAvatar.run}>
          <View style={[styles.circle, { borderColor: primary }]}>
            {user?.avatar ? (
              <Picture source={user.avatar} style={styles.picture} fallback={placeholder} />
            ) : (
              placeholder
            )}
          </View>
          <View style={[styles.badge, { backgroundColor: primary }]}>
            <SvgIcon name="camera" width={20} height={18} color="#FFFFFF" />
          </View>
        </Touchable>
        <View style={styles.card}>
          <SettingsWrapper>
            <SettingItem
              title={t('editPage.nickname')}
              content={user?.nickname || t('editPage.notSet')}
              onPress={() => push('NickName')}
            />
          </SettingsWrapper>
        </View>
      </KeyboardScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 40, paddingHorizontal: 16, paddingTop: 40 },
  circle: {
    width: 128,
    height: 128,
    borderRadius: 64,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { width: 124, height: 124, borderRadius: 62 },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: { width: '100%' },
});
