import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { VerifyCodeField } from '@/ui/inputs/VerifyCodeField';
import { ThemeAppText } from '@/ui/theme/components';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';
import { AccountField } from '../page/AccountFields';
import { AgreeProtocol } from '../page/AgreeProtocol';
import { LOGIN_FIELD } from '../page/field';
import { LoginButton } from '../page/LoginButton';
import { ResendRow } from '../page/ResendRow';
import { GraphCaptcha } from '../shared/GraphCaptcha';
import { LoginPageWrap } from './LoginPageWrap';
import { Steps } from './Steps';
import { useOlderCodeLogin } from './use-older-code-login';

/** Legacy login by a code sent to the phone or e-mail address. */
export function OlderCodeLogin({ type }: { type: LoginType }) {
  const { t } = useTranslation('login');
  const login = useOlderCodeLogin(type);
  return (
    <LoginPageWrap loginType={`${type}Code`} agreeProtocol={login.agreeProtocol}>
      <Steps step={login.step}>
        <View>
          <AccountField
            type={type}
            label={t(`common:user.${type}`)}
            value={login.account}
            setValue={login.setAccount}
            onChangeAreaCode={login.setAreaCode}
          />
          <GraphCaptcha
            refreshKey={login.refreshKey}
            onChangeValue={captcha => login.setCaptcha({ captcha })}
            onChangeKey={captchaKey => login.setCaptcha({ captchaKey })}
            style={LOGIN_FIELD}
          />
          <View style={styles.button}>
            <LoginButton
              strength={login.isReady ? 1 : 0.5}
              loading={login.loading}
              onPress={login.getCode}
            >
              {t(ACCOUNT_KINDS[type].getCode)}
            </LoginButton>
          </View>
          <AgreeProtocol checked={login.agreeProtocol} onCheck={login.setAgreeProtocol} />
        </View>
        <View>
          <ThemeAppText fontSize={type === 'phone' ? 18 : 16} lineHeight={26} style={styles.target}>
            {t('verifyCode.sentTo', { target: login.target })}
          </ThemeAppText>
          <VerifyCodeField code={login.code} setCode={login.setCode} onComplete={login.logIn} />
          <View style={styles.help}>
            <ResendRow
              type={type}
              account={login.target}
              countdown={login.countdown}
              onResend={login.restart}
            />
          </View>
        </View>
      </Steps>
    </LoginPageWrap>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 24, marginBottom: 16 },
  target: { marginBottom: 24 },
  help: { marginTop: 24 },
});
