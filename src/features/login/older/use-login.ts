import { useState } from 'react';
import { Keyboard } from 'react-native';
import { loginV3 } from '../api';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { DEVICE_MODEL } from '../page/device-model';
import { useLoginSuccess } from '../shared/use-login-success';

const EMPTY = { username: '', password: '', captcha: '', captchaKey: '' };

/** State of the legacy login by account, password and captcha. */
export function useLogin() {
  const { t } = useTranslation('login');
  const { ToastFail } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const [accountInfo, setAccountInfo] = useState(EMPTY);
  const [agreeProtocol, setAgreeProtocol] = useState(false);
  const [refreshKey, setRefreshKey] = useState(0);

  /** Loads a new captcha, which also clears its field. */
  const updateRefreshKey = () => setRefreshKey(old => old + 1);

  const updateAccountInfoByKeyValue = (field: keyof typeof EMPTY, value: string) =>
    setAccountInfo(old => ({ ...old, [field]: value }));

  const { username, password, captcha } = accountInfo;
  const missing = () => {
    if (!username.trim()) return 'placeholder.username';
    if (!password) return 'placeholder.password';
    if (!captcha.trim()) return 'placeholder.verifyCode';
    return agreeProtocol ? undefined : 'validation.agreeProtocolRequired';
  };

  const { busy: loading, run: handleClickLogin } = useAction(async () => {
    Keyboard.dismiss();
    const problem = missing();
    if (problem) return ToastFail(t(problem));
    const [, session] = await attemptLogin(() => loginV3(accountInfo, DEVICE_MODEL));
    if (session) await onLoginSuccess(session);
    else updateRefreshKey();
  });

  return {
    loading,
    isCanLogin: missing() === undefined,
    accountInfo,
    updateAccountInfoByKeyValue,
    handleClickLogin,
    refreshKey,
    updateRefreshKey,
    agreeProtocol,
    setAgreeProtocol,
  };
}
