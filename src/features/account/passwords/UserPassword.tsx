import { useState } from 'react';
import { isSingapore } from '@/core/environments';
import { resetTo, useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { createLoginCheck, useUserInfo } from '@/core/stores/session';
import { PasswordForm } from './PasswordForm';

/** Changes or resets the login password. A change logs the user out. */
export function UserPassword() {
  const { type: mode = 'reset' } = useRouteParams<'UserPassword'>();
  const { goBack } = useStack();
  const { ToastFail } = useToast();
  const hasLogin = useUserInfo(session => session.token !== '');
  const [isSameLogin] = useState(createLoginCheck);

  const logOut = async () => {
    if (!isSameLogin()) return;
    await useUserInfo.getState().logout();
    resetTo('CodeLogin');
  };

  return (
    <PasswordForm
      kind="login"
      mode={mode}
      channels={isSingapore ? ['email'] : ['email', 'phone']}
      initialChannel="email"
      prefillsAccount={mode === 'edit' && hasLogin}
      onMistake={ToastFail}
      onDone={mode === 'edit' ? logOut : goBack}
    />
  );
}
