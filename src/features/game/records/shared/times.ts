import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/**
 * A time of the server, "2026-05-01 23:30:00", in another pattern. The digits stay as they were written: read as
 * UTC, no time zone or change to summer time moves them. What is no time gives an empty text.
 */
export const formatServerTime = (time: string | null | undefined, pattern: string) => {
  const at = time ? dayjs.utc(time) : undefined;
  return at?.isValid() ? at.format(pattern) : '';
};
