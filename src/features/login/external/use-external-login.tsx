import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { useToast } from '@/core/overlays/use-toast';
import type { ApiResult } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import {
  checkNetCardAccount,
  checkWechatAccount,
  wechatRegisterLogin,
  type LoginResponse,
  type ThirdPartyAuthCheckResult,
} from '../api';
import { DEVICE_MODEL } from '../page/device-model';
import { useLoginSuccess } from '../shared/use-login-success';
import { useNNIAuth } from '../shared/network-identity/use-nnia-auth';
import { useWechatAuth } from '../shared/use-wechat-auth';
import { lastLogin } from '../page/last-login';
import { checkAgreement } from '../page/login-agreement';
import type { AccountChoice } from './AwaitingConfirm';
import type { ExternalLoginKind } from './kinds';
import { NetworkIdentityAgreement } from './NetworkIdentityAgreement';

/** User without a bound account. `tempToken` is needed to create one. */
type Newcomer = { type: ExternalLoginKind; tempToken: string };

/** Logs in by WeChat or network identity. Users without a bound account may create a new one. */
export function useExternalLogin() {
  const { t } = useTranslation('login');
  const { push } = useStack();
  const { showLoading, hideLoading } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const [newcomer, setNewcomer] = useState<Newcomer>();

  const close = () => setNewcomer(undefined);

  const load = async <Data,>(call: () => Promise<ApiResult<Data>>) => {
    showLoading(t('loading'));
    const [, data] = await attemptLogin(call);
    hideLoading();
    return data;
  };

  const logIn = async (login: LoginResponse) => {
    await lastLogin.forget();
    await onLoginSuccess(login);
  };

  const handleCheck = async (type: ExternalLoginKind, check?: ThirdPartyAuthCheckResult) => {
    if (!check) return;
    if (check.bound && check.loginResponse) await logIn(check.loginResponse);
    else setNewcomer({ type, tempToken: check.tempToken ?? '' });
  };

  const wechat = useWechatAuth(async code =>
    handleCheck('wechat', await load(() => checkWechatAccount(code, DEVICE_MODEL))),
  );
  const networkIdentity = useNNIAuth({
    onAuthSuccess: async proof =>
      handleCheck(
        'wAuth',
        await load(() => checkNetCardAccount({ ...proof, agreeProtocol: true })),
      ),
  });

  const start = {
    wechat: wechat.sendAuthRequest,
    wAuth: () =>
      MessageBox.show({
        title: 'common:title.tips',
        message: <NetworkIdentityAgreement onOpen={page => push('Webview', page)} />,
        buttons: [
          { text: 'common:actions.cancel' },
          {
            text: 'common:actions.agree',
            type: 'primary',
            onPressAfterClose: () => void networkIdentity.sendAuthRequest(),
          },
        ],
      }),
  };

  const { run: choose } = useAction(async (choice: AccountChoice) => {
    if (choice === 'existing' || !newcomer) return close();
    const { type, tempToken } = newcomer;
    if (type === 'wAuth') {
      close();
      return push('CompleteAccountInfo', { tempToken });
    }
    const login = await load(() => wechatRegisterLogin(tempToken, DEVICE_MODEL));
    close();
    return login && logIn(login);
  });

  return {
    start: (kind: ExternalLoginKind) => checkAgreement(start[kind]),
    newcomer,
    choose,
    close,
  };
}
