import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { PasswordForm } from './PasswordForm';

/** A new transfer password for whoever has one. */
export function PayPasswordChange() {
  const { type: mode = 'reset' } = useRouteParams<'PayPasswordChange'>();
  const { goBack } = useStack();
  const { ToastOffline } = useToast();
  return (
    <PasswordForm
      kind="pay"
      mode={mode}
      channels={['email', 'phone']}
      firstChannel="phone"
      knowsAccount
      onMistake={ToastOffline}
      onDone={goBack}
    />
  );
}
