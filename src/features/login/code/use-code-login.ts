import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';
import { useLoginSuccess } from '../shared/use-login-success';
import { lastLogin } from '../page/last-login';

/** Logs in with the code sent to an account. After an error, the code is cleared and `onError` is called. */
export function useCodeLogin(type: LoginType, account: string, onError: () => void) {
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const [verifyCode, setVerifyCode] = useState('');

  const { busy: loading, run: handleCodeLogin } = useAction(async (code: string) => {
    const [error, session] = await attemptLogin(() => ACCOUNT_KINDS[type].logIn(account, code));
    if (error) {
      setVerifyCode('');
      onError();
      return;
    }
    if (!session) return;
    await lastLogin.keep(type, account);
    await onLoginSuccess(session);
  });

  return { loading, verifyCode, setVerifyCode, handleCodeLogin };
}
