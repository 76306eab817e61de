import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { ACCOUNT_KINDS, type LoginType } from '../account-kinds';
import { useLoginSuccess } from '../shared/use-login-success';
import { lastLogin } from './last-login';

/** The login by the code that was sent to an account. After a refusal the code is typed anew. */
export function useCodeLogin(type: LoginType, account: string, onRefusal: () => void) {
  const { onLoginSuccess } = useLoginSuccess();
  const [verifyCode, setVerifyCode] = useState('');

  const { busy: loading, run: handleCodeLogin } = useAction(async (code: string) => {
    const [error, answer] = await ACCOUNT_KINDS[type].logIn(account, code);
    if (error || !answer.data) {
      setVerifyCode('');
      onRefusal();
      return;
    }
    await lastLogin.keep(type, account);
    await onLoginSuccess(answer.data);
  });

  return { loading, verifyCode, setVerifyCode, handleCodeLogin };
}
