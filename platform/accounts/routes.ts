import type { LatestUserInfo } from '@/core/api/user';
import type { LoginAccount, VerifyType } from '@/features/login/api';
import type { UserProfile } from '@/features/account/api';
import type { Api } from '../http/api';
import { refuse } from '../http/refusal';
import type { Account } from './accounts';
import { userRecord } from './user-record';

const binding = (account: Account, field: 'phone' | 'email', other: 'phone' | 'email') => {
  const availableVerifyTypes: VerifyType[] = [];
  if (account.authenticator.on) availableVerifyTypes.push(1);
  if (account[other]) availableVerifyTypes.push(2);
  const isBound = account[field] !== '';
  return {
    canBind: !isBound,
    canChange: isBound && availableVerifyTypes.length > 0,
    availableVerifyTypes,
  };
};

/** Masks the login names of other users. */
const mask = (name: string) => name.replace(/^(.{3}).*(.{4})$/, '$1****$2');

export const accountRoutes = ({ get, post }: Api) => {
  get<LatestUserInfo>('/app/user/info', ({ world, account }) => {
    const { migration } = account;
    return {
      userInfo: userRecord(world, account),
      userMigrationVO: migration && {
        latestMigrationId: migration.id,
        migrationRecordsId: migration.id,
        migrationStatus: migration.status,
        responseDeadline: world.clock.write(migration.deadline),
      },
    };
  });

  get<UserProfile>('/community/user-profile/:id', call => {
    const { world } = call;
    const account = world.accounts.byId(call.param('id')) ?? refuse('notFound');
    const { id, username, nickname, avatar, organizationName, ipRegion } = userRecord(
      world,
      account,
    );
    return {
      userId: id,
      username: mask(username),
      nickname,
      avatar,
      organizationName: organizationName ?? '',
      ipRegion,
      followerCnt: world.accounts.all.filter(({ following }) => following.has(id)).length,
      followingCnt: account.following.size,
      certificationStatus: account.isCertified,
    };
  });

  /** Changes only become visible after their review. */
  post('/app/user/update/profile', call => {
    const { account, fields } = call;
    if (call.text('id') !== account.id) refuse('notFound');
    const field = 'avatar' in fields ? 'avatar' : 'nickname';
    account.inReview[field] = call.text(field);
  });

  /** Accepted but not stored. */
  post('/system/userDevice/save', call => void call.text('phoneModel'));

  get<string>('/system/user/phone', ({ account }) => account.phone);
  get<string>('/system/user/email', ({ account }) => account.email);
  get<LoginAccount>('/system/user/getUserLoginAccount', ({ account }) => ({
    phone: { phone: account.phone, ...binding(account, 'phone', 'email') },
    email: { email: account.email, ...binding(account, 'email', 'phone') },
  }));
};
