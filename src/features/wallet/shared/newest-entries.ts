import type { Quiet } from '@/core/request/carry-out';
import { useUserInfo } from '@/core/stores/session';
import { getAssetDetailList } from '../api';

/** The newest of all that moved the user's QEL. */
export const newestQelEntries = (quiet: Quiet) => {
  const userId = useUserInfo.getState().user?.id ?? '';
  return getAssetDetailList({ current: 1, size: 10, startTime: '', endTime: '', userId }, quiet);
};
