import { periodOf } from './month';

test.each([
  [{ year: 2028, month: 2 }, '2028-02-01 00:00:00', '2028-02-29 23:59:59'],
  [{ year: 2027, month: 2 }, '2027-02-01 00:00:00', '2027-02-28 23:59:59'],
  [{ year: 2026, month: 12 }, '2026-12-01 00:00:00', '2026-12-31 23:59:59'],
])('a period lasts from the first to the last second of its month', (month, startTime, endTime) => {
  expect(periodOf(month)).toEqual({ startTime, endTime });
});
