import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/**
 * Formats a server time such as "2026-05-01 23:30:00" without converting its time zone: it is parsed and
 * formatted as UTC. Returns '' for invalid times.
 */
export const formatServerTime = (time: string | null | undefined, pattern: string) => {
  const at = time ? dayjs.utc(time) : undefined;
  return at?.isValid() ? at.format(pattern) : '';
};
