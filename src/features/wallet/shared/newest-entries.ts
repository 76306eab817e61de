import type { Quiet } from '@/core/request/carry-out';
import { useUserInfo } from '@/core/stores/session';
import { getAssetDetailList } from '../api';

/** The newest of all that moved the user's QEL, or those of one business type. */
export const newestQelEntries = (quiet: Quiet, businessType?: string) => {
  const userId = useUserInfo.getState().user?.id ?? '';
  const query = { current: 1, size: 10, startTime: '', endTime: '', userId, businessType };
  return getAssetDetailList(query, quiet);
};
