import { APP_ENV, PC_WEBVIEW_URL, type EnvironmentName } from '@/core/environments';
import type { RouteParams } from '@/core/navigation/routes';
import { settings } from '@/core/settings';
import { useUserInfo } from '@/core/stores/session';
import { startSettings } from '@/device/start-settings';

export const STAGE_CHAT_URL = settings.chat.qvstage;
export const PRE_CHAT_URL = settings.chat.preprod;
export const PROD_CHAT_URL = settings.chat.prod;

const CHAT_URLS: Partial<Record<EnvironmentName, string>> = {
  qvstage: STAGE_CHAT_URL,
  preprod: PRE_CHAT_URL,
  prod: PROD_CHAT_URL,
};

const local = startSettings.localPlatform && `${startSettings.localPlatform}/ex-h5/#/chat`;

/** URL of the chat application; undefined in the overseas edition. */
export const chatUrl = APP_ENV === 'singapore' ? undefined : (local ?? CHAT_URLS[APP_ENV]);

/**
 * Route parameters of the chat screen. The payload contains the session and is only passed to the page at
 * `chatUrl`.
 */
export const chatParams = (): RouteParams['LibreChat'] => {
  const { token, user } = useUserInfo.getState();
  return {
    uri: chatUrl,
    title: '模型体验中心',
    payload: {
      manageBaseURL: PC_WEBVIEW_URL,
      token,
      email: user?.email || '',
      userName: user?.username || '',
      nickname: user?.nickname || '',
      userId: user?.id || '',
      phone: user?.phone || '',
      isCertified: user?.isCertified ?? 0,
      timestamp: Date.now(),
    },
  };
};
