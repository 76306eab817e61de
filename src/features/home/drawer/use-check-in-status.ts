import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { getActivityId, userRegistration } from '@/features/game/api';

/** Nothing when there is no activity, or when a request failed: the user has been told by then. */
const askCheckedIn = async () => {
  const [, activityId] = await getActivityId();
  if (!activityId) return undefined;
  const [error, isCheckedIn] = await userRegistration(activityId, true);
  return error ? undefined : isCheckedIn === true;
};

/** Tells the user whether they have checked in to the present activity. */
export function useCheckInStatus() {
  const { t } = useTranslation('system');
  const { isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  return useAction(async () => {
    showLoading('loading...');
    const isCheckedIn = await askCheckedIn();
    hideLoading();
    if (!isOnTop()) return;
    if (isCheckedIn) ToastSuccess(t('scanCodeSignIn.signInSuccess'));
    if (isCheckedIn === false) ToastFail(t('scanCodeSignIn.notScannedIn'));
  }).run;
}
