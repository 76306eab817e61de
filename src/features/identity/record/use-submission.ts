import { useRef } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { carryOut } from '@/core/request/carry-out';
import { isUnanswered } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { userCertificate, type UserCertificateForm } from '../api';
import { readLatestUser } from '../shared/latest-user';
import { refreshUserInfo } from '../shared/use-latest-user-info';
import { forgetFailures } from './failed-checks';

/** How long the user waits for their new status, which may still come later. */
const REFRESH_MS = 2000;

/** Hands a record in for review, and leads back to where the verification was started from. */
export function useSubmission() {
  const { t } = useTranslation('user');
  const { pop, isOnTop } = useStack();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  /** An unanswered attempt may have left a record that waits for its review. */
  const mayHaveRecord = useRef(false);
  return useAction(async (record: UserCertificateForm) => {
    if (!isOnTop()) return;
    showLoading(t('startingAuth.actions.submitting'));
    // an earlier record that waits for its review tells nothing about this one
    const isFirst = !mayHaveRecord.current && !useUserInfo.getState().user?.isCertified;
    const [error] = await carryOut(
      quiet => userCertificate(record, quiet),
      async () => {
        if (!isFirst) return false;
        const [, latest] = await readLatestUser(false);
        return Boolean(latest?.userInfo.isCertified);
      },
    );
    hideLoading();
    if (error) {
      mayHaveRecord.current ||= isUnanswered(error);
      return;
    }
    void forgetFailures();
    ToastSuccess(t('startingAuth.actions.submitSuccess'));
    await Promise.race([refreshUserInfo(), pause(REFRESH_MS)]);
    // the wizard, and the page on which it was started
    pop(2);
  });
}
