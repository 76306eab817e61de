import { get, remove, set } from '@/core/storage';

const ERROR_KEY = 'CertificateCheckErrorInfo';
const RETENTION_MS = 5 * 60_000;

type FailedCheck = {
  fingerprint: string;
  /** Start of the check, in milliseconds since 1970. */
  timestamp: number;
};

/**
 * Data that failed the server's check within the last minutes. They are not sent again, as each failure uses
 * up one of the day's few attempts.
 */
export const recentFailures = async (now: number) => {
  const stored = await get<FailedCheck[]>(ERROR_KEY);
  const known = Array.isArray(stored) ? stored : [];
  return known.filter(({ timestamp }) => now - timestamp < RETENTION_MS);
};

export const rememberFailure = async (fingerprint: string, timestamp: number) => {
  const others = (await recentFailures(timestamp)).filter(
    failure => failure.fingerprint !== fingerprint,
  );
  await set(ERROR_KEY, [...others, { fingerprint, timestamp }]);
};

export const forgetFailures = () => remove(ERROR_KEY);
