import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { ACCOUNT_KINDS, type LoginType } from '../page/account-kinds';
import { useLoginSuccess } from '../shared/use-login-success';
import { lastLogin } from '../page/last-login';

/** The login by the code that was sent to an account. After a refusal the code is typed again. */
export function useCodeLogin(type: LoginType, account: string, onRefusal: () => void) {
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const [verifyCode, setVerifyCode] = useState('');

  const { busy: loading, run: handleCodeLogin } = useAction(async (code: string) => {
    const [error, session] = await attemptLogin(() => ACCOUNT_KINDS[type].logIn(account, code));
    if (error) {
      setVerifyCode('');
      onRefusal();
      return;
    }
    if (!session) return;
    await lastLogin.keep(type, account);
    await onLoginSuccess(session);
  });

  return { loading, verifyCode, setVerifyCode, handleCodeLogin };
}
