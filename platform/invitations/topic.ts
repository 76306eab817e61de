/*
 * Lists the users who joined with an account's invite code. Two sources are merged: accounts that
 * carry an `invited` record, and the seeded `earlierInvitees`, which have no account. Both are
 * brought into the `Invitee` shape, matched by code and sorted by numeric time; the page route
 * then filters them by period and formats the time for the app.
 */
import type { InviteeRecord } from '@/features/account/api';
import type { PageResult } from '@/core/request/pages';
import type { Account } from '../accounts/accounts';
import { findAccount } from '../accounts/find-account';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { pageOf } from '../http/page';
import { seedInvitees } from './seeds';

/** Invited user with the used invite code. */
type Invitee = Omit<InviteeRecord, 'inviteTime'> & { code: string; time: number };

declare module '../base/world' {
  interface World {
    /** Invited users without an account on this platform. */
    earlierInvitees: Invitee[];
  }
}

/**
 * Returns a list of one or none, so that `flatMap` drops accounts that nobody invited. Name,
 * avatar and contact data are read from the account on each call, so later changes show up in the
 * inviter's list.
 */
const inviteeOf = (account: Account): Invitee[] => {
  const { invited, certificate, nickname, avatar, phone, email } = account;
  if (!invited) return [];
  return [
    {
      ...invited,
      invitedUserAvatar: avatar,
      invitedNickname: nickname,
      invitedPhone: phone,
      invitedEmail: email,
      inviteUserRealName: certificate?.realName.replace(/(?<=^.)./gu, '*'),
    },
  ];
};

/** Invited users of an account, newest first. */
const inviteesOf = ({ accounts, earlierInvitees }: World, { userCode }: Account) =>
  [...accounts.all.flatMap(inviteeOf), ...earlierInvitees]
    .filter(({ code }) => code === userCode)
    .sort((one, other) => other.time - one.time);

/** Users invited with another user's invite code. */
export const invitations = topic({
  create: () => ({ earlierInvitees: [] }),
  seed: seedInvitees,
  routes: ({ post }) => {
    post<PageResult<InviteeRecord>>('/system/user/page/invite', call => {
      const { world, account, fields } = call;
      // Two empty strings mean no limit. Otherwise both ends are read as numbers, and both belong
      // to the period.
      const isOpen = fields.startTime === '' && fields.endTime === '';
      const start = isOpen ? -Infinity : call.number('startTime');
      const end = isOpen ? Infinity : call.number('endTime');
      // The time stays a number until the filter is done and is turned into text last. The invite
      // code is dropped here, as it is not part of the app's record.
      const listed = inviteesOf(world, account)
        .filter(({ time }) => time >= start && time <= end)
        .map(({ code: _, time, ...shown }) => ({ ...shown, inviteTime: world.clock.write(time) }));
      return pageOf(call, listed);
    });
  },
  controls: world => ({
    /** Registers a new user with the invite code of an account. */
    acceptInvitation: (phone: string, name?: string) => {
      const inviter = findAccount(world, name);
      // This record makes the new user an invitee: `inviteesOf` compares its code with the
      // inviter's `userCode` and sorts by its time. The new account also joins the inviter's
      // organisation.
      const invited = { code: inviter.userCode, time: world.clock.now() };
      const { organisationId } = inviter;
      world.accounts.add({ id: world.ids.next(), organisationId, phone, invited });
    },
  }),
});
