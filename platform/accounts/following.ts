import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';

const otherPerson = ({ world, account }: Call, id: string) =>
  id !== account.id && world.accounts.byId(id) ? id : refuse('notFound');

/** Whom a user follows, and whom they do not want to see. */
export const followingRoutes = ({ post }: Api) => {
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
