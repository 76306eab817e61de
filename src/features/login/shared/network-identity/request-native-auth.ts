import { beginVisit } from '@/core/links/visits';
import { subscribeForeground } from '@/device/app-state';
import { networkIdentity } from '@/device/network-identity';
import { system } from '@/device/system';
import type { WAuthParameters, WAuthResult } from '@/device/types';

/** Only says that the service's app was opened. */
const OPENED = 'C0000000';

/** Stands for a user who came back without a result. */
const CANCELLED: WAuthResult = {
  resultCode: 'C0412003',
  resultDesc: '您已取消认证',
  errorMessage: '未收到国家网络身份认证结果',
};

/** Milliseconds after the return to the app in which a result may still come. */
const GRACE = { android: 1500, ios: 1000 };

/**
 * One request to the network-identity service, with one outcome: the answer of its module, its event on
 * iOS, or the user's return without either. Whichever is first counts.
 */
export const requestNativeAuth = (parameters: WAuthParameters) =>
  new Promise<WAuthResult>((resolve, reject) => {
    let left = false;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const end = () => {
      clearTimeout(timer);
      unsubscribe.forEach(stop => stop());
    };
    const take = (result: WAuthResult) => {
      end();
      resolve(result);
    };
    const fail = (failure: unknown) => {
      end();
      reject(failure);
    };

    const unsubscribe = [
      subscribeForeground(foreground => {
        clearTimeout(timer);
        if (!foreground) left = true;
        else if (left) timer = setTimeout(() => take(CANCELLED), GRACE[system.os]);
      }),
      system.os === 'ios' ? networkIdentity.subscribe(take) : () => {},
      beginVisit(),
    ];
    networkIdentity.getAuthResult(parameters).then(answer => {
      if (system.os === 'android' || answer.resultCode !== OPENED) take(answer);
    }, fail);
  });
