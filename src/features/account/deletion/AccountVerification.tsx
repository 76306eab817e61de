import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { InputWithError } from '@/ui/inputs/InputWithError';
import { ThemeAppText } from '@/ui/theme/components';
import { verifyUsablePassword } from '../api';
import { StepPage } from './StepPage';

/** First step of the deletion: the login password. */
export function AccountVerification({ onNext }: { onNext: () => void }) {
  const { t } = useTranslation('system');
  const { push } = useStack();
  const { showLoading, hideLoading } = useToast();
  const user = useUserInfo(session => session.user);
  const [password, setPassword] = useState('');

  const next = useAction(async () => {
    if (!password.trim() || !user) return;
    showLoading(t('deleteAccount.verify.loading'));
    const [error] = await verifyUsablePassword(user.username, password);
    hideLoading();
    if (error) return;
    onNext();
    setPassword('');
  });

  return (
    <StepPage
      title={t('deleteAccount.verify.title')}
      description={t('deleteAccount.verify.desc')}
      button={t('deleteAccount.verify.next')}
      disabled={!password.trim()}
      busy={next.busy}
      onNext={next.run}
    >
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {user?.phone || user?.email}
      </ThemeAppText>
      <InputWithError
        isSecureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="current-password"
        textContentType="password"
        placeholder={t('deleteAccount.verify.passwordPlaceholder')}
        value={password}
        setValue={setPassword}
        returnKeyType="done"
        onSubmitEditing={next.run}
      />
      <TextLink style={styles.forgotten} onPress={() => push('UserPassword', { type: 'reset' })}>
        {t('deleteAccount.verify.forgotPassword')}
      </TextLink>
    </StepPage>
  );
}

const styles = StyleSheet.create({ forgotten: { alignSelf: 'flex-end', marginTop: -16 } });
