import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { DAY_MS } from '@/core/formats/times';
import { generateUUID } from '@/core/formats/uuid';
import { request } from '@/core/request/request';
import { persisted, restore } from './persistence';
import { useUserInfo } from './session';

/** Submission that may have succeeded, since its response was lost or has not arrived yet. */
export type Attempt = {
  userId: string;
  /** Kind of record that it creates, such as "transfer". */
  kind: string;
  id: string;
  /** Server time of the request in milliseconds. */
  since: number;
  /** What the user confirmed, as displayed on the screen. */
  summary: readonly string[];
  /** Set once the user has submitted another one despite it. From then on, only an identical one needs a question. */
  isReported?: true;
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
const change = (next: (attempts: readonly Attempt[]) => readonly Attempt[]) =>
  useAttempts.setState(({ attempts }) => ({ attempts: next(attempts.filter(isRecent)) }));

const isSame = (one: Attempt, other: Attempt) =>
  one.summary.join('\n') === other.summary.join('\n');

/** Attempt of the current user, which is not remembered yet. */
export const createAttempt = (kind: string, summary: readonly unknown[]): Attempt => ({
  userId: useUserInfo.getState().user?.id ?? '',
  kind,
  id: generateUUID(),
  since: request.now(),
  summary: summary.map(part => String(part ?? '').trim()).filter(Boolean),
});

/** Attempts about which the user must be asked before the next one. */
export const unclearBefore = (next: Attempt) =>
  useAttempts
    .getState()
    .attempts.filter(old => old.userId === next.userId && old.kind === next.kind && isRecent(old))
    .filter(old => !old.isReported || isSame(old, next));

export const forgetAttempt = ({ id }: Attempt) =>
  change(attempts => attempts.filter(old => old.id !== id));

/** Also if it was forgotten or reported while its request was in flight. */
export const rememberAttempt = (attempt: Attempt) =>
  change(attempts => [...attempts.filter(({ id }) => id !== attempt.id), attempt]);

/** Called when the user has submitted the next one despite earlier ones, which settles those with the same content. */
export const settleEarlier = (earlier: readonly Attempt[], next: Attempt) => {
  const ids = new Set(earlier.map(({ id }) => id));
  change(attempts =>
    attempts
      .filter(old => !ids.has(old.id) || !isSame(old, next))
      .map(old => (ids.has(old.id) ? { ...old, isReported: true } : old)),
  );
};

/** For a deleted account, whose names and account numbers must not stay on the phone. */
export const forgetAttemptsOf = (user: string) =>
  change(attempts => attempts.filter(({ userId }) => userId !== user));
