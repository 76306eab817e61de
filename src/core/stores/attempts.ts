import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persisted, restore } from './persistence';
import { useUserInfo } from './session';

/** Submission without a response, which may still have succeeded. */
export type Attempt = {
  userId: string;
  /** Kind of record that it creates, such as "transfer". */
  kind: string;
  /** Idempotency key, which retries reuse, so that the server creates only one record. */
  id: string;
  /** Earliest possible time of its record: server time in milliseconds. */
  since: number;
  /** Server time until which its request may still create the record; undefined if the connection broke. */
  pendingUntil?: number;
  /** What the user confirmed, as displayed on the screen. */
  summary: readonly string[];
  /** Fields that the new record must have. */
  record: object;
  /** Number of later submissions that succeeded with a record that looks the same. */
  lookalikes?: number;
};

type Attempts = { attempts: readonly Attempt[] };

/** Persisted and stored by user, so that attempts survive a restart and an expired login. */
const useAttempts = create<Attempts>()(
  persist((): Attempts => ({ attempts: [] }), {
    name: 'attempt-storage',
    skipHydration: true,
    storage: persisted<Attempts>(),
    merge: (stored, { attempts }) => ({
      attempts: [...((stored as Attempts | undefined)?.attempts ?? []), ...attempts],
    }),
  }),
);

restore(useAttempts);

/** Unanswered attempts of one kind by the current user. */
export const attemptsOf = (kind: string) => {
  const userId = useUserInfo.getState().user?.id ?? '';
  return useAttempts
    .getState()
    .attempts.filter(attempt => attempt.userId === userId && attempt.kind === kind);
};

export const forgetAttempts = (settled: readonly Attempt[]) => {
  const ids = new Set(settled.map(({ id }) => id));
  useAttempts.setState(({ attempts }) => ({ attempts: attempts.filter(({ id }) => !ids.has(id)) }));
};

export const rememberAttempt = (attempt: Attempt) =>
  useAttempts.setState(({ attempts }) => ({ attempts: [...attempts, attempt] }));

/** Does nothing if the attempt has been forgotten. */
export const updateAttempt = (id: string, change: Partial<Attempt>) =>
  useAttempts.setState(({ attempts }) => ({
    attempts: attempts.map(attempt => (attempt.id === id ? { ...attempt, ...change } : attempt)),
  }));
