import type { TradePreferences } from '@/core/api/orders';
import type { CertificatePhoto } from '@/core/api/account';

/** What an authenticator app shares with the platform, and where its codes are asked for. */
export type Authenticator = { secret: string; on: boolean; login: boolean; pay: boolean };

/** One record behind every login, profile and transfer. */
export type Account = {
  id: string;
  phone: string;
  /** Calling code of the phone. */
  areaCode: string;
  email: string;
  password: string;
  /** Six digits; empty until the user has set them. */
  payPassword: string;
  nickname: string;
  avatar: string;
  organisationId: string;
  /** The user's own invitation code. */
  userCode: string;
  province: string;
  /** 0 not verified, 1 verified, 2 awaiting review. */
  isCertified: 0 | 1 | 2;
  certificate?: Certificate;
  /** Identity at the national network, where it is bound. */
  netCard?: string;
  wechat?: { openId: string; nickname: string; avatar: string };
  authenticator: Authenticator;
  preferences: TradePreferences;
  followers: number;
  following: number;
  /** The next login is the account's first. */
  isNew: boolean;
  isDeleted: boolean;
};

export type Certificate = {
  realName: string;
  idCardNumber: string;
  bankAccountNumber: string;
  photos: CertificatePhoto[];
};

const PREFERENCES: TradePreferences = {
  orderType: 1,
  priceLimitStart: 1,
  orderTimeout: 24,
  limitPrompt: 1,
  marketPrompt: 1,
  cancelAllPrompt: 1,
  indicatorColor: 0,
  matchTone: 1,
  matchPrompt: 1,
};

type Given = Partial<Account> & Pick<Account, 'id' | 'organisationId'>;

export const newAccount = (given: Given): Account => ({
  phone: '',
  areaCode: '86',
  email: '',
  password: '',
  payPassword: '',
  nickname: `用户${given.id.slice(-6)}`,
  avatar: '',
  userCode: `U${given.id.slice(-6)}`,
  province: '上海',
  isCertified: 0,
  authenticator: { secret: '', on: false, login: false, pay: false },
  preferences: PREFERENCES,
  followers: 0,
  following: 0,
  isNew: true,
  isDeleted: false,
  ...given,
});

export class Accounts {
  readonly all: Account[] = [];

  add(given: Given) {
    const account = newAccount(given);
    this.all.push(account);
    return account;
  }

  private find(fits: (account: Account) => boolean) {
    return this.all.find(account => !account.isDeleted && fits(account));
  }

  byId(id: string) {
    return this.find(account => account.id === id);
  }

  /** By login phone or e-mail, as people type them. */
  byName(name: string) {
    const typed = name.trim().toLowerCase();
    if (!typed) return undefined;
    return this.find(({ phone, email }) => phone === typed || email.toLowerCase() === typed);
  }
}
