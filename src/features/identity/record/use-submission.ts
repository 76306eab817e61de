import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { userCertificate, type UserCertificateForm } from '../api';
import { refreshUserInfo } from '../shared/use-latest-user-info';
import { forgetFailures } from './failed-checks';

/** How long the user waits for their new status, which may still come later. */
const REFRESH_MS = 2000;

/** Hands a record in for review, and leads back to where the verification was started from. */
export function useSubmission() {
  const { t } = useTranslation('user');
  const { pop } = useStack();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  return useAction(async (record: UserCertificateForm) => {
    showLoading(t('startingAuth.actions.submitting'));
    const [error] = await userCertificate(record);
    hideLoading();
    if (error) return;
    void forgetFailures();
    ToastSuccess(t('startingAuth.actions.submitSuccess'));
    const pause = new Promise(resolve => setTimeout(resolve, REFRESH_MS));
    await Promise.race([refreshUserInfo(), pause]);
    // the wizard, and the page on which it was started
    pop(2);
  });
}
