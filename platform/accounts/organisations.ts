import type { World } from '../base/world';

export type Organisation = {
  id: string;
  name: string;
  inviteCode: string;
  /** Found by its invite code only. */
  isUnlisted?: boolean;
};

/** Whoever invites, an organisation or one of its users, invites into the organisation. */
export const organisationOf = ({ organisations, accounts }: World, inviteCode: string) => {
  const inviter = accounts.find(({ userCode }) => userCode === inviteCode);
  return organisations.find(
    organisation =>
      organisation.inviteCode === inviteCode || organisation.id === inviter?.organisationId,
  );
};
