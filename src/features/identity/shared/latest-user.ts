import { getLatestUserInfo, type UserRecord } from '@/core/api/user';
import { settle } from '@/core/request/result';
import { shareRequest } from '@/core/request/shared-requests';
import { useUserInfo } from '@/core/stores/session';

/** Keeps what the server answered to a login that has not ended meanwhile. */
export const keepUser = (user: UserRecord, token: string) => {
  if (useUserInfo.getState().token === token) useUserInfo.getState().updateUser(user);
};

/** Reads the stored user anew, once for all who ask at the same moment. */
export const readLatestUser = (join = true) =>
  shareRequest(
    'latest-user',
    async () => {
      const { token } = useUserInfo.getState();
      const answer = await settle(getLatestUserInfo);
      const [, latest] = answer;
      if (latest) keepUser(latest.userInfo, token);
      return answer;
    },
    join,
  );
