import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { PasswordForm } from './PasswordForm';

/** Changes or resets the transfer password. */
export function PayPasswordChange() {
  const { type: mode = 'reset' } = useRouteParams<'PayPasswordChange'>();
  const { goBack } = useStack();
  const { ToastOffline } = useToast();
  return (
    <PasswordForm
      kind="pay"
      mode={mode}
      channels={['email', 'phone']}
      initialChannel="phone"
      prefillsAccount
      onMistake={ToastOffline}
      onDone={goBack}
    />
  );
}
