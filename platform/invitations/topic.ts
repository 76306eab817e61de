import type { InviteeRecord } from '@/features/account/api';
import type { PageResult } from '@/core/request/pages';
import type { Account } from '../accounts/accounts';
import { findAccount } from '../accounts/find-account';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { pageOf } from '../http/page';
import { seedInvitees } from './seeds';

/** Who came with a code, and what the inviter is shown of them. */
type Invitee = Omit<InviteeRecord, 'inviteTime'> & { code: string; time: number };

declare module '../base/world' {
  interface World {
    /** People who came before the platform's own accounts begin. */
    formerInvitees: Invitee[];
  }
}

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

/** Newest first. */
const inviteesOf = ({ accounts, formerInvitees }: World, { userCode }: Account) =>
  [...accounts.all.flatMap(inviteeOf), ...formerInvitees]
    .filter(({ code }) => code === userCode)
    .sort((one, other) => other.time - one.time);

/** People register with the code of a user, who sees them listed. */
export const invitations = topic({
  create: () => ({ formerInvitees: [] }),
  seed: seedInvitees,
  routes: ({ post }) => {
    post<PageResult<InviteeRecord>>('/system/user/page/invite', call => {
      const { world, account, fields } = call;
      const isOpen = fields.startTime === '' && fields.endTime === '';
      const start = isOpen ? -Infinity : call.number('startTime');
      const end = isOpen ? Infinity : call.number('endTime');
      const listed = inviteesOf(world, account)
        .filter(({ time }) => time >= start && time <= end)
        .map(({ code: _, time, ...shown }) => ({ ...shown, inviteTime: world.clock.write(time) }));
      return pageOf(call, listed);
    });
  },
  controls: world => ({
    /** Somebody registers with the code of a user; without a name with that of the first one. */
    acceptInvitation: (phone: string, name?: string) => {
      const inviter = findAccount(world, name);
      const invited = { code: inviter.userCode, time: world.clock.now() };
      const { organisationId } = inviter;
      world.accounts.add({ id: world.ids.next(), organisationId, phone, invited });
    },
  }),
});
