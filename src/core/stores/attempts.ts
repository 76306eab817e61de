import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persisted, restore } from './persistence';
import { useUserInfo } from './session';

/** A submission that was sent and not answered yet: the platform may have carried it out. */
export type Attempt = {
  userId: string;
  /** What it creates, such as "transfer". */
  kind: string;
  /** Idempotency key: the platform creates one record for each. A retry keeps it. */
  id: string;
  /** Server time in milliseconds. A record of this attempt is not older. */
  since: number;
  /** What the user confirmed, in their words. */
  summary: readonly string[];
  /** Fields that the new record must have. */
  record: object;
  /** Number of later submissions that succeeded with a record that looks the same. */
  lookalikes?: number;
};

type Attempts = { attempts: readonly Attempt[] };

/** Kept by account, so that neither a restart nor a login that expires halfway forgets a payment. */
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

/** The unanswered attempts of one kind, for the user who is logged in. */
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

export const rememberAttempt = (attempt: Attempt) => {
  forgetAttempts([attempt]);
  useAttempts.setState(({ attempts }) => ({ attempts: [...attempts, attempt] }));
};
