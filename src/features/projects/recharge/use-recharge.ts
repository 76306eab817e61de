import { useState } from 'react';
import type { Quiet } from '@/core/request/carry-out';
import { createMaker } from '@/core/request/make-once';
import { useUserInfo } from '@/core/stores/session';
import { qelPoolRecharge, qelPoolRechargeList } from '../api';

const newestRecharges = (projectId: string) => (quiet?: Quiet) => {
  const rechargeUserId = useUserInfo.getState().user?.id ?? '';
  return qelPoolRechargeList({ projectId, rechargeUserId, current: 1, size: 20 }, quiet);
};

/** Pays into a pool. The pool's own ledger tells whether a recharge without an answer has arrived. */
export const useRecharge = (projectId: string) => {
  const [makeRecharge] = useState(() => createMaker(newestRecharges(projectId)));
  return (
    { amount, payPassword }: { amount: number; payPassword: string },
    isWanted: () => boolean,
  ) =>
    makeRecharge({
      isWanted,
      isIt: record => Number(record.amount) === amount,
      make: quiet => qelPoolRecharge({ amount, projectId, rechargeType: 1, payPassword }, quiet),
    });
};
