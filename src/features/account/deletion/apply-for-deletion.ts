import { carryOut, type Quiet } from '@/core/request/carry-out';
import { isUnanswered, LOGIN_ENDED } from '@/core/request/result';
import { changeUserStatus, getAllocateUser } from '../api';

/** The platform deletes accounts with this status, at once or after some days. */
const DELETED = 2;

/** Whose application may have arrived, although nothing has been heard of it since. */
let uncertain: string | undefined;

/** Whether the platform has the application. The login may have ended together with the account. */
const hasArrived = async (userId: string, quiet: Quiet) => {
  const [failure, users] = await getAllocateUser(userId, { ...quiet, ignoreExpiry: true });
  if (failure) return failure.code === LOGIN_ENDED || undefined;
  return Boolean(users?.some(({ id, status }) => id === userId && status === DELETED));
};

export const applyForDeletion = (userId: string) => {
  const wasUncertain = uncertain === userId;
  uncertain = undefined;
  return carryOut(
    quiet => changeUserStatus(userId, DELETED, { ...quiet, ignoreExpiry: wasUncertain }),
    async (quiet, failure) => {
      if (failure.code === LOGIN_ENDED) return wasUncertain;
      if (!isUnanswered(failure)) return false;
      const outcome = await hasArrived(userId, quiet);
      if (outcome === undefined) uncertain = userId;
      return outcome === true;
    },
  );
};
