/*
 * Resolves a user id to a name and avatar, first from the accounts and then from a fixed list. Ids
 * are built from list positions, so reordering the names would give people other ids.
 */
import { PICTURES } from '../files/files';
import { portrait } from '../files/portraits';
import type { World } from '../base/world';

/** Team members without an account on this platform. The last two have no avatar. */
const NAMES = [
  '林知远',
  '许南乔',
  '顾明川',
  'Aria Novak',
  '沈砚',
  '唐可',
  '欧阳若水',
  '韩松',
  'Mateo Ruiz',
  '程露',
  '孟小满',
  'kai',
];

const PREFIX = '19354801276503700';

/**
 * Starting at 10 keeps the suffix at two digits for the twelve names, from 10 to 21.
 */
export const OTHER_PEOPLE = NAMES.map((_, index) => `${PREFIX}${10 + index}`);

const pathOf = (id: string) => `${PICTURES}/people/${id}.png`;

export const seedPeople = ({ files }: World) =>
  OTHER_PEOPLE.slice(0, -2).forEach((id, index) =>
    files.put(pathOf(id), () => portrait(index + 2)),
  );

export const personOf = ({ accounts, address, files }: World, userId: string) => {
  const account = accounts.byId(userId);
  if (account) return { userId, nickName: account.nickname, avatar: account.avatar };
  // An unknown id gives index -1, hence an empty name.
  const nickName = NAMES[OTHER_PEOPLE.indexOf(userId)] ?? '';
  return { userId, nickName, avatar: files.find(pathOf(userId)) ? address + pathOf(userId) : '' };
};
