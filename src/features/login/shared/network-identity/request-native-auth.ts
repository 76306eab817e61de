import { beginVisit } from '@/core/links/visits';
import { subscribeForeground } from '@/device/app-state';
import { networkIdentity } from '@/device/network-identity';
import { system } from '@/device/system';
import type { WAuthParameters, WAuthResult } from '@/device/types/identity';

/** Result code on iOS once the service's app was opened. The outcome follows as an event. */
const OPENED = 'C0000000';

/** Result if the user returns to the app without one. */
const CANCELLED: WAuthResult = {
  resultCode: 'C0412003',
  resultDesc: '您已取消认证',
  errorMessage: '未收到国家网络身份认证结果',
};

/** How long to wait for a result after the user has returned to the app. */
const GRACE_PERIOD_MS = { android: 1500, ios: 1000 };

/**
 * Requests a proof of identity from the network-identity service. Settles with the first of these: the
 * response of the native module, its event on iOS, or the user's return without a result.
 */
export const requestNativeAuth = (parameters: WAuthParameters) =>
  new Promise<WAuthResult>((resolve, reject) => {
    let left = false;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const stop = () => {
      clearTimeout(timer);
      subscriptions.forEach(unsubscribe => unsubscribe());
    };
    const succeed = (result: WAuthResult) => {
      stop();
      resolve(result);
    };
    const fail = (error: unknown) => {
      stop();
      reject(error);
    };

    const subscriptions = [
      subscribeForeground(foreground => {
        clearTimeout(timer);
        if (!foreground) left = true;
        else if (left) timer = setTimeout(() => succeed(CANCELLED), GRACE_PERIOD_MS[system.os]);
      }),
      system.os === 'ios' ? networkIdentity.subscribe(succeed) : () => {},
      beginVisit(),
    ];
    networkIdentity.getAuthResult(parameters).then(result => {
      if (system.os === 'android' || result.resultCode !== OPENED) succeed(result);
    }, fail);
  });
