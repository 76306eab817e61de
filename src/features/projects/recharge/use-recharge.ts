import { useRef } from 'react';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import type { RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { qelPoolRecharge, qelPoolRechargeList } from '../api';

/**
 * Pays into a pool. The pool's own ledger tells whether a recharge without an answer has arrived. Where that
 * cannot be read either, it is asked again before the same amount is sent once more: nobody pays twice for a
 * bad connection.
 */
export const useRecharge = (projectId: string) => {
  const userId = useUserInfo(state => state.user?.id) ?? '';
  /** The user's recharges before the attempt. */
  const before = useRef<Promise<string[] | undefined>>(undefined);
  /** The amount of an attempt whose outcome nobody knows. */
  const open = useRef<number>(undefined);

  const read = async (quiet?: Quiet, amount?: number) => {
    const [, page] = await qelPoolRechargeList(
      { projectId, rechargeUserId: userId, current: 1, size: 20 },
      quiet,
    );
    return page?.records
      ?.filter(record => amount === undefined || Number(record.amount) === amount)
      .map(({ id }) => id);
  };
  const hasArrived = async (amount: number, quiet?: Quiet) => {
    const [known, now] = await Promise.all([before.current, read(quiet, amount)]);
    return known && now && now.some(id => !known.includes(id));
  };

  return {
    /** Called while the password is still being typed. */
    prepare: () => {
      if (open.current === undefined) before.current = read({ ignoreError: true });
    },
    /** Yields why it failed. `isWanted` is asked right before the call that cannot be taken back. */
    recharge: async (
      { amount, payPassword }: { amount: number; payPassword: string },
      isWanted: () => boolean,
    ): Promise<RequestFailure | null> => {
      if (open.current === amount) {
        const arrived = await hasArrived(amount);
        if (arrived !== undefined) open.current = undefined;
        if (arrived) return null;
        if (arrived === undefined || !isWanted()) return {};
      }
      const [failure] = await carryOut(
        quiet => qelPoolRecharge({ amount, projectId, rechargeType: 1, payPassword }, quiet),
        async quiet => {
          const arrived = await hasArrived(amount, quiet);
          open.current = arrived === undefined ? amount : undefined;
          return arrived ?? false;
        },
      );
      // the server has said no
      if (failure?.code !== undefined) open.current = undefined;
      return failure;
    },
  };
};
