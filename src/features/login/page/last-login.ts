import { Storage } from '@/core/storage';
import type { LoginType } from './account-kinds';

export const LAST_LOGIN_INFO = 'LAST_LOGIN_INFO';

type LastLoginInfo = { loginType: LoginType; account: string };

/** Last entered account, with which the next login screen is prefilled. */
export const lastLogin = {
  read: () => Storage.get<LastLoginInfo>(LAST_LOGIN_INFO),
  keep: (loginType: LoginType, account: string) =>
    Storage.set(LAST_LOGIN_INFO, { loginType, account } satisfies LastLoginInfo),
  forget: () => Storage.remove(LAST_LOGIN_INFO),
};
