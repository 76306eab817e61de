import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { scenery } from '../files/sceneries';

const DAY_MS = 86_400_000;

const SURNAMES = ['李', '张', '刘', '杨', '黄', '周', '吴', '徐', '孙', '马', '朱'];
const GIVEN_NAMES = ['敏', '浩然', '雨桐', '建国', '思远', '静', '子轩'];
const NICKNAMES = ['晨光', '算力小站', '南山', 'Momo', '一叶', '老周', '', '江上客'];
const COUNT = 34;

/** The first account has invited people for a year, more than one page of them, and ever fewer. */
export const seedInvitees = ({ accounts, address, clock, files, formerInvitees }: World) => {
  const pictures = [5, 6, 7, 8, 9].map(number => {
    const path = `${PICTURES}/people/reader-${number}.png`;
    files.put(path, () => scenery(number));
    return address + path;
  });
  const code = accounts.all[0]?.userCode ?? '';
  for (let place = 0; place < COUNT; place++) {
    const pick = (list: readonly string[]) => list[(place * 5 + 2) % list.length] ?? '';
    const byEmail = place % 9 === 4;
    formerInvitees.push({
      code,
      time: clock.now() - (0.4 + place ** 1.6) * DAY_MS,
      invitedUserAvatar: place % 4 === 3 ? '' : pictures[place % pictures.length],
      invitedNickname: pick(NICKNAMES),
      invitedPhone: byEmail ? '' : `1${35 + (place % 5)}${String(20_476_181 + place * 913_377)}`,
      invitedEmail: byEmail ? `reader${place}@mail.example` : '',
      inviteUserRealName:
        place % 3 === 0 ? pick(SURNAMES) + '*'.repeat(pick(GIVEN_NAMES).length) : '',
    });
  }
};
