import type { LoginResponse } from '@/features/login/api';
import type { UserRecord } from '@/core/api/user';
import type { Account } from './accounts';
import type { World } from '../base/world';

/** The account as its owner's app receives it. */
export const userRecord = (world: World, account: Account): UserRecord => {
  const { certificate } = account;
  const organisation = world.organisations.find(({ id }) => id === account.organisationId);
  return {
    id: account.id,
    username: account.phone || account.email,
    nickname: account.nickname,
    avatar: account.avatar,
    phone: account.phone,
    email: account.email,
    isCertified: account.isCertified,
    isNetCardCertified: account.netCard ? 1 : 0,
    organizationId: account.organisationId,
    organizationName: organisation?.name ?? '',
    userCode: account.userCode,
    ipRegion: { province: account.province },
    inviteCode: organisation?.inviteCode ?? '',
    ...(certificate && {
      realName: certificate.realName,
      idCardNumber: certificate.idCardNumber,
      bankAccountNumber: certificate.bankAccountNumber,
      userCertificateAttachmentVOList: certificate.photos,
    }),
  };
};

/** Logs an account in and returns the common response of all login endpoints. */
export const startLogin = (world: World, account: Account): LoginResponse => {
  const session = world.sessions.start(account.id);
  const isFirstRegister = account.isNew;
  account.isNew = false;
  return {
    accessToken: session.token,
    refreshToken: session.refreshToken,
    isFirstRegister,
    userInfo: userRecord(world, account),
  };
};
