/*
 * Fills `earlierInvitees` with 34 made-up users who carry the invite code of the first account.
 * All values are computed from the index, so apart from the times, which count back from the
 * clock, each run gives the same list.
 */
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { scenery } from '../files/sceneries';

const SURNAMES = ['李', '张', '刘', '杨', '黄', '周', '吴', '徐', '孙', '马', '朱'];
const GIVEN_NAMES = ['敏', '浩然', '雨桐', '建国', '思远', '静', '子轩'];
const NICKNAMES = ['晨光', '算力小站', '南山', 'Momo', '一叶', '老周', '', '江上客'];
const COUNT = 34;

/** Invited users of the first account: several pages from the past year, most of them recent. */
export const seedInvitees = ({ accounts, address, clock, files, earlierInvitees }: World) => {
  const pictures = [5, 6, 7, 8, 9].map(number => {
    const path = `${PICTURES}/people/reader-${number}.png`;
    files.put(path, () => scenery(number));
    return address + path;
  });
  const code = accounts.all[0]?.userCode ?? '';
  for (let index = 0; index < COUNT; index++) {
    // A step of 5 shares no factor with the list lengths 11, 7 and 8, so every entry gets its
    // turn. Index 0 picks the entry at 2, index 1 the one at 7 % length.
    const pick = (list: readonly string[]) => list[(index * 5 + 2) % list.length] ?? '';
    const byEmail = index % 9 === 4;
    // The power spreads the times ever wider: index 0 lies 0.4 days back, index 10 about 40 days
    // and index 33 about 269. Indexes 4, 13, 22 and 31 have an email address in place of a phone
    // number.
    earlierInvitees.push({
      code,
      time: clock.now() - (0.4 + index ** 1.6) * DAY_MS,
      invitedUserAvatar: index % 4 === 3 ? '' : pictures[index % pictures.length],
      invitedNickname: pick(NICKNAMES),
      invitedPhone: byEmail ? '' : `1${35 + (index % 5)}${String(20_476_181 + index * 913_377)}`,
      invitedEmail: byEmail ? `reader${index}@mail.example` : '',
      inviteUserRealName:
        index % 3 === 0 ? pick(SURNAMES) + '*'.repeat(pick(GIVEN_NAMES).length) : '',
    });
  }
};
