import type { World } from '../base/world';
import type { Account } from './accounts';

/** By phone, e-mail or id; without a name the first one. */
export const findAccount = ({ accounts }: World, name?: string): Account => {
  const account = name ? (accounts.byName(name) ?? accounts.byId(name)) : accounts.all[0];
  if (!account) throw new Error(`There is no account ${name}.`);
  return account;
};
