import { getLatestUserInfo, type UserRecord } from '@/core/api/user';
import { settle } from '@/core/request/result';
import { shareRequest } from '@/core/request/shared-requests';
import { useUserInfo } from '@/core/stores/session';

/** Stores the user record, unless the login that requested it has ended. */
export const storeUser = (user: UserRecord, token: string) => {
  if (useUserInfo.getState().token === token) useUserInfo.getState().updateUser(user);
};

/** Reloads the stored user record. With `join`, simultaneous calls share one request. */
export const readLatestUser = (join = true) =>
  shareRequest(
    'latest-user',
    async () => {
      const { token } = useUserInfo.getState();
      const response = await settle(getLatestUserInfo);
      const [, latest] = response;
      if (latest) storeUser(latest.userInfo, token);
      return response;
    },
    join,
  );
