import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldText } from '@/ui/inputs/FieldText';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { userUpdateProfile } from '../api';
import { EditingPage } from './EditingPage';

const MAX_LENGTH = 16;

/** Changes the nickname. A new one is reviewed before it is shown. */
export function NickName() {
  const { t } = useTranslation('user');
  const { goBack } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const user = useUserInfo(session => session.user);
  const current = user?.nickname ?? '';
  const [nickname, setNickname] = useState(current);

  const save = useAction(async () => {
    if (nickname === current || !user) return;
    if (!nickname) return ToastFail(t('nickname.error'));
    Keyboard.dismiss();
    showLoading(t('nickname.saving'));
    const [error] = await userUpdateProfile({ id: user.id, nickname });
    hideLoading();
    if (!error) ToastSuccess(t('nickname.success'));
    goBack();
  });

  return (
    <EditingPage
      title={t('nickname.pageTitle')}
      action={t('common:actions.save')}
      height={30}
      disabled={nickname === current}
      onAction={save.run}
    >
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <FieldBox>
          <FieldText
            autoFocus
            value={nickname}
            onChangeText={setNickname}
            maxLength={MAX_LENGTH}
            placeholder={t('nickname.error')}
            accessibilityLabel={t('editPage.nickname')}
            returnKeyType="done"
            style={styles.text}
          />
        </FieldBox>
      </KeyboardScrollView>
    </EditingPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  text: { height: 44, fontSize: 16 },
});
