import { PICTURES } from '../files/files';
import { portrait } from '../files/portraits';
import type { World } from '../base/world';

/** Members of teams who have no account here; the last two have no picture. */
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

export const OTHER_PEOPLE = NAMES.map((_, place) => `${PREFIX}${10 + place}`);

const pathOf = (id: string) => `${PICTURES}/people/${id}.png`;

export const seedPeople = ({ files }: World) =>
  OTHER_PEOPLE.slice(0, -2).forEach((id, place) =>
    files.put(pathOf(id), () => portrait(place + 2)),
  );

export const personOf = ({ accounts, address, files }: World, userId: string) => {
  const account = accounts.byId(userId);
  if (account) return { userId, nickName: account.nickname, avatar: account.avatar };
  const nickName = NAMES[OTHER_PEOPLE.indexOf(userId)] ?? '';
  return { userId, nickName, avatar: files.find(pathOf(userId)) ? address + pathOf(userId) : '' };
};
