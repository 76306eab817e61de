import { carryOut, type Quiet } from '@/core/request/carry-out';
import { isUnanswered, LOGIN_ENDED } from '@/core/request/result';
import { changeUserStatus, getAllocateUser } from '../api';

/** The platform deletes accounts with this status, at once or after some days. */
const DELETED = 2;

/** Whose application may have arrived, although nothing has been heard of it since. */
let uncertain = { userId: '', since: 0 };

/** A login that ends later than this has expired by itself. */
const LATEST_DELETION_MS = 10 * 60_000;

/** Whether the platform has the application. The login may have ended together with the account. */
const hasArrived = async (userId: string, quiet: Quiet) => {
  const [failure, users] = await getAllocateUser(userId, { ...quiet, ignoreExpiry: true });
  if (failure) return failure.code === LOGIN_ENDED;
  return Boolean(users?.some(({ id, status }) => id === userId && status === DELETED));
};

export const applyForDeletion = async (userId: string) => {
  const ignoreExpiry =
    uncertain.userId === userId && Date.now() < uncertain.since + LATEST_DELETION_MS;
  const outcome = await carryOut(
    async quiet => {
      const answer = await changeUserStatus(userId, DELETED, { ...quiet, ignoreExpiry });
      const isGone = ignoreExpiry && answer[0]?.code === LOGIN_ENDED;
      return isGone ? [null, true] : answer;
    },
    quiet => hasArrived(userId, quiet),
  );
  const isUncertain = outcome[0] !== null && isUnanswered(outcome[0]);
  uncertain = { userId: isUncertain ? userId : '', since: Date.now() };
  return outcome;
};
