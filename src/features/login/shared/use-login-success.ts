import type { LoginResponse } from '../api';
import { APP_ENV } from '@/core/environments';
import { resetTo, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { createLatest } from '@/core/request/latest';
import type { ApiResult } from '@/core/request/result';
import { PostHog } from '@/core/services/analytics';
import { JPushService } from '@/core/services/push';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';

/** Milliseconds for which the user still sees the screen and its message. */
const LEAVE_DELAY_MS = 500;

const logins = createLatest();

/** How every way of logging in begins and ends. */
export function useLoginSuccess() {
  const { t } = useTranslation('login');
  const { ToastSuccess } = useToast();
  const { isOnTop } = useStack();

  /**
   * Runs a call that logs somebody in. Only the newest counts, whichever answer comes first, and none after
   * the user has left its page: what was given up yields neither an error nor a login.
   */
  const attemptLogin = async <Data>(
    call: () => Promise<ApiResult<Data>>,
  ): Promise<ApiResult<Data> | [undefined, undefined]> => {
    let outcome: ApiResult<Data> | undefined;
    await logins.run(call, newest => {
      outcome = newest;
    });
    return outcome && isOnTop() ? outcome : [undefined, undefined];
  };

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

    await pause(LEAVE_DELAY_MS);
    if (useUserInfo.getState().token !== accessToken) return;
    resetTo(useUserSettings.getState().appPreference ? 'Tabbar' : 'Preference');
  };
  return { attemptLogin, onLoginSuccess };
}
