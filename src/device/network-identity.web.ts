import { visitOtherApp } from './other-app.web';
import { system } from './system.web';
import type { NetworkIdentity, WAuthResult } from './types/identity';

/** Any other outcome, such as `?simulate.netCard=lin`, stands for a person: the same name is always the same user. */
const OUTCOMES = {
  known: 'Verify as a user with an account',
  new: 'Verify as a new user',
  cancelled: 'Cancel',
  failed: 'Fail',
  silent: 'Return without an answer',
};

const listeners = new Set<(result: WAuthResult) => void>();

const visit = async (): Promise<WAuthResult> => {
  const outcome = await visitOtherApp('netCard', 'National network identity', OUTCOMES);
  if (outcome === 'silent') return new Promise<never>(() => {});
  if (outcome === 'failed') throw new Error('The service could not be reached');
  if (outcome === 'cancelled') return { resultCode: 'C0412003', resultDesc: '用户取消认证' };
  return { resultCode: 'C0000000', resultDesc: '认证成功', idCardAuthData: outcome };
};

export const networkIdentity: NetworkIdentity = {
  getAuthResult: async () => {
    if (system.os === 'android') return visit();
    void visit().then(
      result => listeners.forEach(listener => listener(result)),
      () => listeners.forEach(listener => listener({ resultCode: 'C0400001' })),
    );
    return { resultCode: 'C0000000' };
  },
  subscribe: listener => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
