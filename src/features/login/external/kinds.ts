import { LOGIN_KINDS } from '@/ui/icons/login-kinds';

/** Who vouches for a person from outside. `noun`: what such a person binds to their account. */
export const EXTERNAL_LOGINS = {
  wAuth: { name: 'loginType.nnia', icon: LOGIN_KINDS.identity, noun: '网证' },
  wechat: { name: 'loginType.wechat', icon: LOGIN_KINDS.wechat, noun: '微信' },
} as const;

export type ExternalLoginKind = keyof typeof EXTERNAL_LOGINS;
