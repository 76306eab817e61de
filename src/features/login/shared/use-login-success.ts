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

/** Time to read the success toast before the main screen opens. */
const LEAVE_DELAY_MS = 500;

const logins = createLatest();

/** Common start and end of all logins. */
export function useLoginSuccess() {
  const { t } = useTranslation('login');
  const { ToastSuccess } = useToast();
  const { isOnTop } = useStack();

  /**
   * Sends a login request. Resolves to neither error nor session if a newer login was started or the user has
   * left the screen.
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

  /** Stores the session and opens the main screen. Await it to keep the login button busy until then. */
  const onLoginSuccess = async (response: LoginResponse) => {
    const { accessToken, refreshToken, userInfo, isFirstRegister } = response;
    const { updateUser, updateFirstRegister, updateToken } = useUserInfo.getState();
    const userId = userInfo.id;
    // a stale response must not replace the session of another login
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
