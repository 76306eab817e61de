import type { Quiet } from '@/core/request/carry-out';
import { useUserInfo } from '@/core/stores/session';
import { getAssetDetailList } from '../api';

/** The user's 10 newest QEL ledger entries, optionally of one business type. */
export const newestQelEntries = (quiet: Quiet, businessType?: string) => {
  const userId = useUserInfo.getState().user?.id ?? '';
  const query = { current: 1, size: 10, startTime: '', endTime: '', userId, businessType };
  return getAssetDetailList(query, quiet);
};
