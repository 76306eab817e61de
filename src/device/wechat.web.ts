import { visitOtherApp } from './other-app.web';
import { startSettings } from './start-settings.web';
import type { Wechat, WechatResponse } from './types/identity';

/** Any other outcome, such as `?simulate.wechat=lin`, stands for a person: the same name is always the same user. */
const OUTCOMES = {
  known: 'Agree as a user with an account',
  new: 'Agree as a new user',
  cancelled: 'Cancel',
  failed: 'Fail',
  silent: 'Return without an answer',
};

const ERRORS = new Map([
  ['cancelled', -2],
  ['denied', -4],
  ['failed', -6],
]);

const listeners = new Set<(response: WechatResponse) => void>();

export const wechat: Wechat = {
  register: async () => {},
  isInstalled: async () => startSettings.simulate.wechat !== 'uninstalled',
  authorise: async () => {
    const outcome = await visitOtherApp('wechat', 'WeChat', OUTCOMES);
    if (outcome === 'silent') {
      listeners.forEach(listener => listener({ type: 'SendAuthResp', errorCode: -2 }));
      return new Promise<never>(() => {});
    }
    const errorCode = ERRORS.get(outcome);
    if (errorCode) throw new Error(`WeChat refused: (${errorCode})`);
    return { type: 'SendAuthResp', errorCode: 0, data: { code: outcome } };
  },
  sharePage: async () => {
    const outcome = await visitOtherApp('wechatShare', 'WeChat', {
      sent: 'Send',
      cancelled: 'Cancel',
    });
    if (outcome !== 'sent') throw new Error('WeChat refused: (-2)');
  },
  subscribe: listener => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
