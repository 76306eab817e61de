/*
 * Checks the date helpers at their edges: midnight, short months, leap days, the turn of the year
 * and clock changes. Inputs and expected values are in local time, like the helpers themselves.
 */
import {
  calcDateNum,
  compareDay,
  formatDate,
  getDaysInMonth,
  getNextMonth,
  getNextYear,
  getPrevMonth,
  getPrevYear,
  moveTo,
} from './dates';

/** Parses local time; midnight if the text has no time. */
const at = (text: string) => new Date(text.includes('T') ? text : `${text}T00:00`);

test.each([
  ['2024-03-01T23:59', '2024-03-02T00:00', -1],
  ['2024-03-02T00:00', '2024-03-01T23:59', 1],
  ['2024-03-01T00:00', '2024-03-01T23:59', 0],
])('%s against %s', (a, b, order) => expect(compareDay(at(a), at(b))).toBe(order));

// Stepping lands on the first of the month, since 31 January plus one month would overflow into
// March. `moveTo` keeps the day instead and cuts it to the month's length.
test.each([
  ['next month', getNextMonth(at('2024-01-31')), '2024-02-01'],
  ['next month in December', getNextMonth(at('2024-12-31')), '2025-01-01'],
  ['previous month', getPrevMonth(at('2024-01-15')), '2023-12-01'],
  ['next year on a leap day', getNextYear(at('2024-02-29')), '2025-02-01'],
  ['previous year', getPrevYear(at('2024-02-29')), '2023-02-01'],
  ['a leap day in a common year', moveTo(at('2024-02-29'), 2023, 1), '2023-02-28'],
  ['the 31st in a month of 30 days', moveTo(at('2024-05-31'), 2024, 3), '2024-04-30'],
])('%s', (_, date, day) => expect(date).toEqual(at(day)));

test('counts the days of a month', () => {
  expect(
    [at('2023-02-01'), at('2024-02-01'), at('2024-04-01'), at('2024-12-01')].map(getDaysInMonth),
  ).toEqual([28, 29, 30, 31]);
});

// 27 March to 2 April spans 6 days, or 143 hours if one is lost: 143 / 24 is 5.96, rounded to 6,
// plus 1 is 7. These rows exercise the rounding only in a time zone that changes its clocks then.
test.each([
  ['2026-05-01', '2026-05-01', 1],
  ['2026-05-01', '2026-05-07', 7],
  ['2026-02-27', '2026-03-02', 4],
  // daylight saving time starts or ends in between
  ['2026-03-27', '2026-04-02', 7],
  ['2026-10-23', '2026-10-29', 7],
])('%s to %s are %s days', (a, b, days) => expect(calcDateNum(at(a), at(b))).toBe(days));

test('formats a date, replacing each token once', () => {
  // Single-digit parts show the padding; month 2 is March.
  const date = new Date(2024, 2, 5, 7, 8, 9);
  expect(formatDate(date)).toBe('2024-03-05');
  expect(formatDate(date, 'YYYY-MM-DD HH:mm:ss')).toBe('2024-03-05 07:08:09');
  expect(formatDate(date, 'MM/MM')).toBe('03/MM');
});
