import { useRef } from 'react';
import { useUserInfo } from '@/core/stores/session';
import type { RequestFailure } from '@/core/request/result';
import { qelPoolRecharge, qelPoolRechargeList } from '../api';

type Recharge = { amount: number; payPassword: string };

/** Newest first. */
type Known = readonly string[] | undefined;

/** The server has not said no: the answer may have been lost after it acted. */
const isUncertain = ({ code }: RequestFailure) => code === undefined || (code >= 500 && code < 600);

/**
 * Pays into a pool. Whenever an answer is lost, the ledger is asked whether the recharge is there, also before
 * the same amount is sent once more: nobody pays twice for a bad connection.
 */
export const useRecharge = (projectId: string) => {
  const userId = useUserInfo(state => state.user?.id) ?? '';
  /** The user's recharges before the attempt, and the attempt that has no outcome yet. */
  const before = useRef<Promise<Known>>(undefined);
  const open = useRef<number>(undefined);

  const read = async (amount?: number): Promise<Known> => {
    const [, page] = await qelPoolRechargeList({
      projectId,
      rechargeUserId: userId,
      current: 1,
      size: 20,
    });
    return page?.records
      ?.filter(record => amount === undefined || Number(record.amount) === amount)
      .map(({ id }) => id);
  };
  /** Undefined when nobody can tell. */
  const hasArrived = async (amount: number) => {
    const [known, now] = await Promise.all([before.current, read(amount)]);
    return known && now && now.some(id => !known.includes(id));
  };

  return {
    /** Called while the password is still being typed. */
    prepare: () => {
      if (open.current === undefined) before.current = read();
    },
    /** `isWanted` is asked right before the call that cannot be taken back. */
    recharge: async (
      { amount, payPassword }: Recharge,
      isWanted: () => boolean,
    ): Promise<RequestFailure | undefined> => {
      if (open.current === amount && (await hasArrived(amount))) {
        open.current = undefined;
        return undefined;
      }
      if (!isWanted()) return {};
      const [failure] = await qelPoolRecharge({ amount, projectId, rechargeType: 1, payPassword });
      open.current = undefined;
      if (!failure || !isUncertain(failure)) return failure ?? undefined;
      const arrived = await hasArrived(amount);
      if (arrived) return undefined;
      if (arrived === undefined) open.current = amount;
      return failure;
    },
  };
};
