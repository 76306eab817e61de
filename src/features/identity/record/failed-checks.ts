import { get, remove, set } from '@/core/storage';

const ERROR_KEY = 'CertificateCheckErrorInfo';
const REMEMBERED_MS = 5 * 60_000;

type FailedCheck = {
  fingerprint: string;
  /** When the check began, in milliseconds since 1970. */
  timestamp: number;
};

/** Refused data need not be sent again soon: each refusal costs the user one of a few attempts. */
export const recentFailures = async (now: number) => {
  const stored = await get<FailedCheck[]>(ERROR_KEY);
  const known = Array.isArray(stored) ? stored : [];
  return known.filter(({ timestamp }) => now - timestamp < REMEMBERED_MS);
};

export const rememberFailure = async (fingerprint: string, timestamp: number) => {
  const others = (await recentFailures(timestamp)).filter(
    failure => failure.fingerprint !== fingerprint,
  );
  await set(ERROR_KEY, [...others, { fingerprint, timestamp }]);
};

export const forgetFailures = () => remove(ERROR_KEY);
