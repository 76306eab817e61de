import type { CertificatePhoto, TradePreferences } from '@/core/api/user';

/** What an authenticator app shares with the platform, and where its codes are asked for. */
type Authenticator = {
  key: string;
  on: boolean;
  login: boolean;
  pay: boolean;
  /** The half minute whose code was used last: older ones count no more. */
  lastStep: number;
};

/** One record behind every login, profile and transfer. */
export type Account = {
  id: string;
  phone: string;
  email: string;
  password: string;
  /** Six digits; empty until the user has set them. */
  payPassword: string;
  nickname: string;
  avatar: string;
  organisationId: string;
  /** The user's own invitation code, of 8 characters like every such code. */
  userCode: string;
  /** The code with which the user registered, and when. */
  invited?: { code: string; time: number };
  province: string;
  /** 0 not verified, 1 verified, 2 awaiting review. */
  isCertified: 0 | 1 | 2;
  certificate?: Certificate;
  /** Who the bound person is to the national network identity, and to WeChat. */
  netCard?: string;
  wechat?: string;
  authenticator: Authenticator;
  preferences: TradePreferences;
  /** Ids of the accounts that this one follows. */
  following: Set<string>;
  /** Ids of the accounts whose articles this one does not want to see. */
  blocked: Set<string>;
  /** A new login phone or e-mail that is proven, but not yet the account's. */
  proven: { phone?: string; email?: string };
  /** What the reviewer has yet to allow. */
  inReview: { nickname?: string; avatar?: string };
  /** A move to another organisation that the user is asked about. */
  migration?: Migration;
  /** The next login is the account's first. */
  isNew: boolean;
  isDeleted: boolean;
};

type Certificate = {
  realName: string;
  idCardNumber: string;
  bankAccountNumber: string;
  photos: CertificatePhoto[];
};

export type Migration = {
  id: string;
  /** Where to. */
  organisationId: string;
  deadline: number;
  /** 1 asked, 2 moves, 3 stays, 4 no answer, 5 something stands in the way, 6 moved, 7 called off. */
  status: 1 | 2 | 3 | 4 | 5 | 6 | 7;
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

const newAccount = (given: Given): Account => ({
  phone: '',
  email: '',
  password: '',
  payPassword: '',
  nickname: `用户${given.id.slice(-6)}`,
  avatar: '',
  userCode: `U${given.id.slice(-7)}`,
  province: '上海',
  isCertified: 0,
  authenticator: { key: '', on: false, login: false, pay: false, lastStep: 0 },
  preferences: { ...PREFERENCES },
  following: new Set(),
  blocked: new Set(),
  proven: {},
  inReview: {},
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

  find(fits: (account: Account) => boolean) {
    return this.all.find(account => !account.isDeleted && fits(account));
  }

  byId(id: string) {
    return this.find(account => account.id === id);
  }

  /** By login phone or e-mail, as people type them. */
  by(field: 'phone' | 'email', typed: string) {
    const name = typed.trim().toLowerCase();
    return name ? this.find(account => account[field].toLowerCase() === name) : undefined;
  }

  byName(name: string) {
    return this.by('phone', name) ?? this.by('email', name);
  }
}
