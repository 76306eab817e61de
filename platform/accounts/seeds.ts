import type { Accounts } from './accounts';
import { PICTURES, type Files } from '../files/files';
import type { Organisation } from './organisations';
import { portrait } from '../files/portraits';

/*
 * Initial accounts. The passwords are development data and only work on this platform.
 *
 * | login                  | password  | transfer password | purpose                                   |
 * | ---------------------- | --------- | ----------------- | ----------------------------------------- |
 * | 13800138000            | Varnel123 | 123456            | verified, with months of data and WeChat  |
 * | 13400134000            | Varnel123 | 123456            | not verified yet                          |
 * | 13900139000            | Varnel123 | 123456            | verified, also by the network identity    |
 * | 13700137000            | Varnel123 | 123456            | requires TOTP codes, see /control         |
 * | lin@varnel.example     | Varnel123 | none yet          | has an e-mail address only                |
 * | 13500135000            | Varnel123 | none yet          | new, without organisation and identity    |
 * | mei@varnel-sg.example  | Varnel123 | 123456            | belongs to an overseas organisation       |
 */
const PASSWORD = 'Varnel123';
const PAY_PASSWORD = '123456';

/** First login of new developers, printed by `npm start`. */
export const FIRST_LOGIN = { phone: '13800138000', password: PASSWORD, unverified: '13400134000' };

/** TOTP key for development, which can be added to an authenticator app. */
const AUTHENTICATOR_KEY = 'JBSWY3DPEHPK3PXPJBSWY3DPEHPK3PXP';

export const seedOrganisations = (): Organisation[] => [
  { id: '1', name: '沃岚上海运营中心', inviteCode: 'VARNEL01' },
  { id: '2', name: '沃岚深圳运营中心', inviteCode: 'SHENZHEN' },
  { id: '1935480127650349001', name: 'Varnel Singapore', inviteCode: 'SINGAPOR' },
  { id: '4', name: '北辰算力科技（杭州）有限公司', inviteCode: 'BEICHEN4' },
  { id: '5', name: '云栖数据服务（苏州工业园区）股份有限公司', inviteCode: 'YUNQI555' },
  { id: '6', name: '长江智算中心', inviteCode: '' },
  { id: '7', name: '海川数字科技有限公司', inviteCode: 'HAICHUAN' },
  { id: '8', name: '青禾数据合作社', inviteCode: 'QINGHE88', isUnlisted: true },
];

export const seedAccounts = (accounts: Accounts) => {
  const common = { password: PASSWORD, payPassword: PAY_PASSWORD, isNew: false };
  accounts.add({
    ...common,
    id: '1935480127650349057',
    phone: '13800138000',
    email: 'chen@varnel.example',
    nickname: '陈晓岚',
    organisationId: '1',
    userCode: 'CHENXL88',
    following: new Set(['1935480127650349064', '1042']),
    wechat: 'known',
    isCertified: 1,
    certificate: {
      realName: '陈晓岚',
      idCardNumber: '310105199203157421',
      bankAccountNumber: '6222021001103318843',
      photos: [],
    },
  });
  accounts.add({
    ...common,
    id: '1935480127650349064',
    phone: '13900139000',
    email: 'wang@varnel.example',
    nickname: '王立',
    organisationId: '1',
    userCode: 'WANGLI66',
    following: new Set(['1935480127650349057']),
    netCard: 'known',
    isCertified: 1,
    certificate: {
      realName: '王立',
      idCardNumber: '310101199001011234',
      bankAccountNumber: '6222021001116245702',
      photos: [],
    },
  });
  accounts.add({
    ...common,
    id: '1935480127650349071',
    phone: '13700137000',
    nickname: '赵安',
    organisationId: '2',
    userCode: 'ZHAOAN77',
    province: '广东',
    authenticator: { key: AUTHENTICATOR_KEY, on: true, login: true, pay: true, lastStep: 0 },
  });
  accounts.add({
    ...common,
    id: '1042',
    email: 'lin@varnel.example',
    payPassword: '',
    nickname: 'Lin Yue',
    organisationId: '2',
    userCode: 'LINYUE42',
    province: '广东',
  });
  accounts.add({
    ...common,
    id: '1935480127650349078',
    phone: '13500135000',
    payPassword: '',
    nickname: '周舟',
    organisationId: '',
    userCode: 'ZHOUZH00',
  });
  accounts.add({
    ...common,
    id: '1935480127650349085',
    email: 'mei@varnel-sg.example',
    phone: '81234567',
    nickname: 'Tan Mei Ling',
    organisationId: '1935480127650349001',
    userCode: 'MEILING5',
    province: 'Singapore',
    isCertified: 1,
  });
  accounts.add({
    ...common,
    id: '1935480127650349092',
    phone: '13400134000',
    nickname: '沈一诺',
    organisationId: '1',
    userCode: 'SHENYN34',
  });
};

/** Every account but the last has an avatar. */
export const seedAvatars = (accounts: Accounts, files: Files, address: string) =>
  accounts.all.slice(0, -1).forEach((account, index) => {
    const path = `${PICTURES}/people/${account.id}.png`;
    files.put(path, () => portrait(index));
    account.avatar = address + path;
  });
