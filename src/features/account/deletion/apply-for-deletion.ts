import { carryOut, type Quiet } from '@/core/request/carry-out';
import { LOGIN_ENDED, mayHaveSucceeded } from '@/core/request/result';
import { forgetAttemptsOf } from '@/core/stores/attempts';
import { changeUserStatus, getAllocateUser } from '../api';

/** Status of an account whose deletion was requested. The server deletes it immediately or after some days. */
const DELETED = 2;

/** Last request without a response. The server may have received it. */
let unanswered = { userId: '', since: 0 };

/** If a login ends within this time after an unanswered request, the account was deleted. */
const DELETION_WINDOW_MS = 10 * 60_000;

/** Whether the server has received the request. The login has ended if the account was deleted immediately. */
const hasArrived = async (userId: string, quiet: Quiet) => {
  const [failure, users] = await getAllocateUser(userId, { ...quiet, ignoreExpiry: true });
  if (failure) return failure.code === LOGIN_ENDED;
  return Boolean(users?.some(({ id, status }) => id === userId && status === DELETED));
};

export const applyForDeletion = async (userId: string) => {
  const ignoreExpiry =
    unanswered.userId === userId && Date.now() < unanswered.since + DELETION_WINDOW_MS;
  const outcome = await carryOut(
    async quiet => {
      const response = await changeUserStatus(userId, DELETED, { ...quiet, ignoreExpiry });
      const isDeleted = ignoreExpiry && response[0]?.code === LOGIN_ENDED;
      return isDeleted ? [null, true] : response;
    },
    quiet => hasArrived(userId, quiet),
  );
  if (!outcome[0]) forgetAttemptsOf(userId);
  const hasNoResponse = outcome[0] !== null && mayHaveSucceeded(outcome[0]);
  unanswered = { userId: hasNoResponse ? userId : '', since: Date.now() };
  return outcome;
};
