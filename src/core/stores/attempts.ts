import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { DAY_MS } from '@/core/formats/times';
import { request } from '@/core/request/request';
import { persisted, restore } from './persistence';
import { useUserInfo } from './session';

/** Submission without a response, which may have succeeded. */
export type Attempt = {
  userId: string;
  /** Kind of record that it creates, such as "transfer". */
  kind: string;
  /** Idempotency key, if the server supports one. */
  id: string;
  /** Server time of the request in milliseconds. */
  since: number;
  /** What the user confirmed, as displayed on the screen. */
  summary: readonly string[];
  /** Fields that the new record must have. */
  record: object;
};

/** Nobody repeats an older submission by mistake, so it is deleted without a question. */
const MAX_AGE_MS = 7 * DAY_MS;

const isRecent = ({ since }: Attempt) => since > request.now() - MAX_AGE_MS;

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

/** Also deletes old attempts: at the start of the app, the server's time is still unknown. */
const keepOnly = (isKept: (attempt: Attempt) => boolean) =>
  useAttempts.setState(({ attempts }) => ({
    attempts: attempts.filter(attempt => isKept(attempt) && isRecent(attempt)),
  }));

/** Unanswered attempts of one kind by the current user. */
export const attemptsOf = (kind: string) => {
  const userId = useUserInfo.getState().user?.id ?? '';
  return useAttempts
    .getState()
    .attempts.filter(attempt => attempt.userId === userId && attempt.kind === kind)
    .filter(isRecent);
};

export const forgetAttempts = (settled: readonly Attempt[]) => {
  const ids = new Set(settled.map(({ id }) => id));
  keepOnly(({ id }) => !ids.has(id));
};

/** For a deleted account, whose names and account numbers must not stay on the phone. */
export const forgetAttemptsOf = (user: string) => keepOnly(({ userId }) => userId !== user);

export const rememberAttempt = (attempt: Attempt) => {
  forgetAttempts([attempt]);
  useAttempts.setState(({ attempts }) => ({ attempts: [...attempts, attempt] }));
};
