import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CODE_LENGTH, RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { VerifyCodeField, type VerifyCodeFieldHandle } from '@/ui/inputs/VerifyCodeField';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { ThemeAppText } from '@/ui/theme/components';
import type { LoginType } from '../page/account-kinds';
import { LoginButton } from '../page/LoginButton';
import { LoginPageWrapper } from '../page/LoginPageWrapper';
import { ResendRow } from '../page/ResendRow';
import { useCodeLogin } from './use-code-login';
import { useSendLoginCaptcha } from './use-send-login-captcha';

/** Entry of the login code. Logs in as soon as the code is complete. */
export function EnterCodeLogin() {
  const { type, account } = useRouteParams<'EnterCodeLogin'>();
  return account ? <CodeEntry type={type} account={account} /> : <RedirectToCodeLogin />;
}

/** Used if the screen was opened without an account, for which no code was sent. */
function RedirectToCodeLogin() {
  const { replace } = useStack();
  const redirect = useEffectEvent(() => replace('CodeLogin'));
  useEffect(() => redirect(), []);
  return null;
}

function CodeEntry({ type, account }: { type: LoginType; account: string }) {
  const { t } = useTranslation('login');
  const { countdown, setCountdown } = useCountdown();
  const { sendLoginCaptcha } = useSendLoginCaptcha();
  const field = useRef<VerifyCodeFieldHandle>(null);
  const { loading, verifyCode, setVerifyCode, handleCodeLogin } = useCodeLogin(type, account, () =>
    field.current?.focus(),
  );

  // a code was sent just before this screen opened
  useEffect(() => setCountdown(RESEND_PAUSE_S), [setCountdown]);

  const { run: handleResend } = useAction(async () => {
    setVerifyCode('');
    if (await sendLoginCaptcha(type, account)) setCountdown(RESEND_PAUSE_S);
  });

  return (
    <LoginPageWrapper>
      <TopNavBar showTopNavBar backgroundColor="transparent" />
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <ThemeAppText fontSize={24} lineHeight={34} bold accessibilityRole="header">
          {t('placeholder.verifyCode')}
        </ThemeAppText>
        <ThemeAppText fontSize={16} lineHeight={24} bold style={styles.target}>
          {t('verifyCode.sentTo', { target: account })}
        </ThemeAppText>
        <VerifyCodeField
          ref={field}
          autoFocus
          code={verifyCode}
          setCode={setVerifyCode}
          onComplete={handleCodeLogin}
          cellCount={CODE_LENGTH}
          gap={12}
        />
        <View style={styles.help}>
          <ResendRow {...{ type, account, countdown }} onResend={handleResend} />
        </View>
        <LoginButton
          loading={loading}
          disabled={verifyCode.length < CODE_LENGTH}
          onPress={() => handleCodeLogin(verifyCode)}
        >
          {t('login')}
        </LoginButton>
      </KeyboardScrollView>
    </LoginPageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 32, paddingHorizontal: 24, paddingBottom: 24 },
  target: { marginTop: 12, marginBottom: 32 },
  help: { marginTop: 24, marginBottom: 32 },
});
