/*
 * Answers the user info request with the record of the calling account, wrapped in `userInfo`.
 */
import type { LatestUserInfo } from '@/core/api/account';
import type { Api } from '../http/api';
import { userRecord } from '../world/user-record';

export const accountRoutes = (api: Api) => {
  api.get<LatestUserInfo>('/app/user/info', ({ world, account }) => ({
    userInfo: userRecord(world, account),
  }));
};
