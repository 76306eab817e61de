import { useState } from 'react';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { createGuard } from '@/core/request/latest';
import { system } from '@/device/system';
import type { WechatResponse } from '@/device/types/identity';
import type { Unsubscribe } from '@/device/types/system';
import { wechat } from '@/device/wechat';
import { useTranslation } from '@/localisation/i18n';
import { waitForNetworkReady } from './network-identity/wait-for-network';

/** Error texts contain WeChat's code: -2 if the user cancelled, -4 if they refused. */
const isRefusal = (failure: unknown) => /\(-[24]\)/.test(String(failure));

/** On Android, WeChat may report a refusal only as an event, and never settle the request. */
const authorise = async () => {
  let unsubscribe: Unsubscribe | undefined;
  const refusal = new Promise<never>((_, reject) => {
    if (system.os !== 'android') return;
    unsubscribe = wechat.subscribe(({ errorCode }) => {
      const failure = new Error(`WeChat: (${errorCode})`);
      if (isRefusal(failure)) reject(failure);
    });
  });
  try {
    return await Promise.race<WechatResponse>([wechat.authorise(), refusal]);
  } finally {
    unsubscribe?.();
  }
};

/**
 * Requests an authorisation code from WeChat and passes it to `onCode`. `sendAuthRequest` shows all errors
 * and never rejects.
 */
export function useWechatAuth(onCode: (code: string) => Promise<unknown>) {
  const { t } = useTranslation('login');
  const { ToastFail } = useToast();
  /** Drops the second code after a double press, which sends two requests. */
  const [guard] = useState(createGuard);

  const sendAuthRequest = async () => {
    try {
      if (!(await wechat.isInstalled())) {
        MyAlert.alert('common:title.tips', 'login:wechat.uninstall', [
          { text: 'common:actions.ok', isLinearGradient: true },
        ]);
        return;
      }
      const code = (await authorise())?.data?.code;
      if (!code) ToastFail(t('wechat.authFail'));
      else if (await waitForNetworkReady()) await guard(() => onCode(code));
      else ToastFail(t('common:error.networkError'));
    } catch (failure) {
      ToastFail(t(isRefusal(failure) ? 'wechat.reject' : 'wechat.unauthorized'));
    }
  };
  return { sendAuthRequest };
}
