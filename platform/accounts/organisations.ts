import type { World } from '../base/world';

export type Organisation = {
  id: string;
  name: string;
  inviteCode: string;
  /** Only found by its invite code. */
  isUnlisted?: boolean;
};

/**
 * Organisation that a user joins with an invite code, which can belong to the organisation or
 * to one of its users.
 */
export const organisationOf = ({ organisations, accounts }: World, inviteCode: string) => {
  const inviter = accounts.find(({ userCode }) => userCode === inviteCode);
  return organisations.find(
    organisation =>
      organisation.inviteCode === inviteCode || organisation.id === inviter?.organisationId,
  );
};
