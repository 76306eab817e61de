import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { getActivityId, userRegistration } from '@/features/game/api';

/**
 * Whether the user has checked in. Undefined without an activity or after a failed request, which has
 * already shown its error.
 */
const fetchCheckIn = async () => {
  const [, activityId] = await getActivityId();
  if (!activityId) return undefined;
  const [error, isCheckedIn] = await userRegistration(activityId, true);
  return error ? undefined : isCheckedIn === true;
};

/** Returns a function that shows whether the user has checked in to the current activity. */
export function useCheckInStatus() {
  const { t } = useTranslation('system');
  const { isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  return useAction(async () => {
    showLoading('loading...');
    const isCheckedIn = await fetchCheckIn();
    hideLoading();
    if (!isOnTop()) return;
    if (isCheckedIn) ToastSuccess(t('scanCodeSignIn.signInSuccess'));
    if (isCheckedIn === false) ToastFail(t('scanCodeSignIn.notScannedIn'));
  }).run;
}
