import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';

/** Approves or refuses everything that an account has submitted: nickname, avatar and identity. */
export const finishReview = (world: World, account: Account, allow: boolean, reason?: string) => {
  if (allow) Object.assign(account, account.inReview);
  account.inReview = {};
  if (account.isCertified !== 2) return;
  account.isCertified = allow ? 1 : 0;
  world.messages.push({
    accountId: account.id,
    title: allow ? '实名认证已通过' : '实名认证未通过',
    content: allow ? '您的实名认证已通过审核。' : `您的实名认证未通过审核：${reason}`,
  });
};
