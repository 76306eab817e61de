import type { PageResult } from '@/core/request/pages';
import type { AllocateUser, FoundUser } from '@/features/account/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { maskedName, maskedPhone } from './masks';
import { userRecord } from './user-record';

const otherPerson = ({ world, account }: Call, id: string) =>
  id !== account.id && world.accounts.byId(id) ? id : refuse('notFound');

/** Endpoints for finding, following and blocking other users. */
export const followingRoutes = ({ post }: Api) => {
  post<PageResult<FoundUser>>('/system/user/pageInfoForFollow', call => {
    const { world, account } = call;
    const part = call.text('nickname').trim().toLowerCase();
    const found = world.accounts.all.filter(
      ({ id, nickname, isDeleted }) =>
        !isDeleted && id !== account.id && nickname.toLowerCase().includes(part),
    );
    const { records, ...page } = pageOf(call, found);
    return {
      ...page,
      records: records.map(({ id, nickname, avatar }) => ({
        userId: id,
        nickname,
        avatar,
        follow: account.following.has(id),
      })),
    };
  });
  post<AllocateUser[]>('/system/user/allocate/exact', call => {
    const { accounts } = call.world;
    const name = call.text('userNameOrId').trim();
    const found = accounts.byName(name) ?? accounts.byId(name);
    if (!found) return [];
    const { id, username, nickname, avatar, organizationName } = userRecord(call.world, found);
    return [
      {
        ...{ id, username, nickname, avatar, organizationName, status: 1 },
        realName: maskedName(found),
        phone: maskedPhone(found),
      },
    ];
  });

  post('/community/user-follow/follow', call => {
    call.account.following.add(otherPerson(call, call.text('followingId')));
  });
  post('/community/user-follow/unfollow', call => {
    call.account.following.delete(call.text('followingId'));
  });
  post<boolean>('/community/user-follow/getFollowStatus', call =>
    call.account.following.has(call.text('userId')),
  );
  post('/community/user-block/block', call => {
    const id = otherPerson(call, call.text('blockedUserId'));
    call.account.blocked.add(id);
    call.account.following.delete(id);
  });
};
