import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { AutoHeightImage } from '@/media/images/AutoHeightImage';
import { useUploadImage } from '@/media/upload/use-upload-image';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { userUpdateProfile } from '../api';
import { EditingPage } from './EditingPage';

/** Time for the sheet to close before the system's photo picker opens. */
const PICKER_DELAY_MS = 500;

/** Avatar of the user. A new one is reviewed before it is shown. */
export function Avatar() {
  const { t } = useTranslation('user');
  const { text } = useTheme();
  const { showActionSheet } = useActionSheet();
  const { ToastSuccess } = useToast();
  const { imagePicker, loading } = useUploadImage();
  const user = useUserInfo(session => session.user);
  const isOpen = useStillThere();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const submit = async (avatar: string) => {
    // the avatar is not changed if the user has left during the upload
    if (!user?.id || !avatar || !isOpen()) return;
    const [error] = await userUpdateProfile({ id: user.id, avatar });
    if (!error) ToastSuccess(t('avatar.success'));
  };
  const pick = () =>
    imagePicker({
      width: 300,
      height: 300,
      cropping: true,
      storage: 'oss',
      success: address => void submit(address),
    });
  const choose = () =>
    showActionSheet({
      actions: [{ key: 'select', name: t('avatar.select') }],
      closeOnClickAction: true,
      onSelect: () => {
        clearTimeout(timer.current);
        timer.current = setTimeout(pick, PICKER_DELAY_MS);
      },
    });

  return (
    <EditingPage
      title={t('avatar.pageTitle')}
      action={t('common:actions.edit')}
      height={32}
      loading={loading}
      onAction={choose}
    >
      <View style={styles.content}>
        {user?.avatar ? (
          <AutoHeightImage uri={user.avatar} />
        ) : (
          <>
            <View style={[styles.frame, { borderColor: text.textColorPrimary }]}>
              <SvgIcon name="user" size={60} />
            </View>
            <ThemeAppText lineHeight={20}>{t('avatar.notSet')}</ThemeAppText>
          </>
        )}
      </View>
    </EditingPage>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingTop: 120 },
  frame: { padding: 20, borderRadius: 52, borderWidth: 2 },
});
