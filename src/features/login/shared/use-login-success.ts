import type { LoginResponse } from '../api';
import { APP_ENV } from '@/core/environments';
import { resetTo } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { PostHog } from '@/core/services/analytics';
import { JPushService } from '@/core/services/push';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';

/** Milliseconds for which the user still sees the screen and its message. */
const LEAVE_DELAY_MS = 500;

/** Where every way of logging in ends. */
export function useLoginSuccess() {
  const { t } = useTranslation('login');
  const { ToastSuccess } = useToast();

  /**
   * Makes the answer the session of the app, and leaves for the main screen. Whoever awaits it stays busy
   * until then, so that nothing is sent twice.
   */
  const onLoginSuccess = async (answer: LoginResponse) => {
    const { accessToken, refreshToken, userInfo, isFirstRegister } = answer;
    const { updateUser, updateFirstRegister, updateToken } = useUserInfo.getState();
    const userId = userInfo.id;
    // a stale answer: somebody has logged in meanwhile, and would pay from this account
    if (useUserInfo.getState().token) return;

    ToastSuccess(t('success.login'));
    updateUser(userInfo);
    updateFirstRegister(Boolean(isFirstRegister));
    PostHog.identify(userId, { name: `${APP_ENV}_${userId}` });
    PostHog.register({ env: APP_ENV, userId });
    updateToken(accessToken, refreshToken);
    if (userId) JPushService.setAlias(userId);
    void useUserSettings.getState().loadTradeSettings();

    await new Promise(resolve => setTimeout(resolve, LEAVE_DELAY_MS));
    if (useUserInfo.getState().token !== accessToken) return;
    resetTo(useUserSettings.getState().appPreference ? 'Tabbar' : 'Preference');
  };
  return { onLoginSuccess };
}
