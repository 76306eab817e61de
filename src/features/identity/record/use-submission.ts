import { useRef } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { carryOut } from '@/core/request/carry-out';
import { mayHaveSucceeded } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { userCertificate, type UserCertificateForm } from '../api';
import { readLatestUser } from '../shared/latest-user';
import { refreshUserInfo } from '../shared/use-latest-user-info';
import { forgetFailures } from './failed-checks';

/** Longest wait for the new user record. A later response still updates it. */
const REFRESH_TIMEOUT_MS = 2000;

/** Submits a record for review, then returns to the screen from which the verification was opened. */
export function useSubmission() {
  const { t } = useTranslation('user');
  const { pop, isOnTop } = useStack();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  /** Set after a submission without a response, which may have created a record. */
  const mayHaveRecord = useRef(false);
  return useAction(async (record: UserCertificateForm) => {
    if (!isOnTop()) return;
    showLoading(t('startingAuth.actions.submitting'));
    // if an earlier record may be in review, `isCertified` doesn't prove that this one was saved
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
      mayHaveRecord.current ||= mayHaveSucceeded(error);
      return;
    }
    void forgetFailures();
    ToastSuccess(t('startingAuth.actions.submitSuccess'));
    await Promise.race([refreshUserInfo(), pause(REFRESH_TIMEOUT_MS)]);
    // closes the wizard and the page that opened it
    pop(2);
  });
}
