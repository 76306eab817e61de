import type { CertificatePhoto, TradePreferences } from '@/core/api/user';

/** Authenticator app of an account, and where its codes are required. */
type Authenticator = {
  key: string;
  on: boolean;
  login: boolean;
  pay: boolean;
  /** Time step of the last used code; older codes are rejected. */
  lastStep: number;
};

/** Account record, which all logins, profiles and transfers share. */
export type Account = {
  id: string;
  phone: string;
  email: string;
  password: string;
  /** Transfer password of six digits; empty until the user has set one. */
  payPassword: string;
  nickname: string;
  avatar: string;
  organisationId: string;
  /** The user's own invite code of 8 characters. */
  userCode: string;
  /** Invite code used at registration, with the time. */
  invited?: { code: string; time: number };
  province: string;
  /** 0 not verified, 1 verified, 2 awaiting review. */
  isCertified: 0 | 1 | 2;
  certificate?: Certificate;
  /** Identifiers of the linked identities at the national network identity and at WeChat. */
  netCard?: string;
  wechat?: string;
  authenticator: Authenticator;
  preferences: TradePreferences;
  /** Ids of followed accounts. */
  following: Set<string>;
  /** Ids of accounts whose articles are hidden. */
  blocked: Set<string>;
  /** New login phone or e-mail that has been verified, until the change is completed. */
  proven: { phone?: string; email?: string };
  /** Profile changes that await review. */
  inReview: { nickname?: string; avatar?: string };
  /** Pending move to another organisation, which the user can accept or decline. */
  migration?: Migration;
  /** True until the first login. */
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
  /** Target organisation. */
  organisationId: string;
  deadline: number;
  /** 1 asked, 2 accepted, 3 declined, 4 no answer, 5 about to be moved, 6 moved, 7 cancelled. */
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

type NewAccount = Partial<Account> & Pick<Account, 'id' | 'organisationId'>;

const newAccount = (values: NewAccount): Account => ({
  phone: '',
  email: '',
  password: '',
  payPassword: '',
  nickname: `用户${values.id.slice(-6)}`,
  avatar: '',
  userCode: `U${values.id.slice(-7)}`,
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
  ...values,
});

export class Accounts {
  readonly all: Account[] = [];

  add(values: NewAccount) {
    const account = newAccount(values);
    this.all.push(account);
    return account;
  }

  find(matches: (account: Account) => boolean) {
    return this.all.find(account => !account.isDeleted && matches(account));
  }

  byId(id: string) {
    return this.find(account => account.id === id);
  }

  /** Finds an account by login phone or e-mail as entered by a user. */
  by(field: 'phone' | 'email', typed: string) {
    const name = typed.trim().toLowerCase();
    return name ? this.find(account => account[field].toLowerCase() === name) : undefined;
  }

  byName(name: string) {
    return this.by('phone', name) ?? this.by('email', name);
  }
}
