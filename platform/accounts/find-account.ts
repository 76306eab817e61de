import type { World } from '../base/world';
import type { Account } from './accounts';

/** Finds an account by phone, e-mail or id; the first account if no name is given. */
export const findAccount = ({ accounts }: World, name?: string): Account => {
  const account = name ? (accounts.byName(name) ?? accounts.byId(name)) : accounts.all[0];
  if (!account) throw new Error(`There is no account ${name}.`);
  return account;
};
