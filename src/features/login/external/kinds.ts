import { LOGIN_KINDS } from '@/ui/icons/login-kinds';

/** External logins. `noun` is the word for the login's identity in messages about binding it. */
export const EXTERNAL_LOGINS = {
  wAuth: { name: 'loginType.nnia', icon: LOGIN_KINDS.identity, noun: '网证' },
  wechat: { name: 'loginType.wechat', icon: LOGIN_KINDS.wechat, noun: '微信' },
} as const;

export type ExternalLoginKind = keyof typeof EXTERNAL_LOGINS;
