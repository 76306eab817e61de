/*
 * Checks the selection rules as plain functions, without rendering: how taps build a range or a
 * list, how days are classified and placed, what opening the calendar preselects, and what may be
 * confirmed. Dates come from the helpers `day` and `range`, so the tables can use bare day
 * numbers.
 */
import { endOfDay } from './dates';
import {
  confirmable,
  dayType,
  extendRange,
  monthGrid,
  openCalendar,
  toggleDay,
  type CalendarType,
  type Range,
  type Selection,
} from './selection';

/**
 * Days of May 2026. Larger numbers run on into June: `day(40)` is 9 June.
 */
const day = (date: number) => new Date(2026, 4, date);
/**
 * A complete range ends at the last millisecond of its last day, so comparing with it also checks
 * the time of the end.
 */
const range = (start: number, end?: number): Range =>
  end === undefined ? [day(start)] : [day(start), endOfDay(day(end))];

describe('tapping the days of a range', () => {
  const free = { allowSameDay: true };
  test.each<[string, taps: number[], limits: { allowSameDay: boolean; maxRange?: number }, Range]>([
    ['starts it', [5], free, range(5)],
    ['ends it', [5, 9], free, range(5, 9)],
    ['restarts it before its start', [5, 3], free, range(3)],
    ['restarts it once it is complete', [5, 9, 7], free, range(7)],
    ['may end it on the same day', [5, 5], free, range(5, 5)],
    ['may not end it on the same day', [5, 5], { allowSameDay: false }, range(5)],
    ['may fill the longest range', [1, 7], { ...free, maxRange: 7 }, range(1, 7)],
    ['restarts one that would be too long', [1, 8], { ...free, maxRange: 7 }, range(8)],
  ])('%s', (_, taps, limits, result) => {
    // Each tap works on the result of the one before: 5, 9, 7 goes from [5] to [5, 9] to [7].
    // `maxRange` counts both ends, so 1 to 7 just fits in 7, while 8 starts anew.
    const tap = (chosen: Range, date: number) => extendRange(chosen, day(date), limits);
    expect(taps.reduce(tap, [])).toEqual(result);
  });
});

// New days are appended in the order of the taps, not sorted. The last case removes a day stored
// with a different time, so days must be matched by calendar day.
test('a tap adds a day to a multiple selection, or removes it', () => {
  expect(toggleDay(undefined, day(5))).toEqual([day(5)]);
  expect(toggleDay([day(5), day(2)], day(3))).toEqual([day(5), day(2), day(3)]);
  expect(toggleDay([endOfDay(day(5)), day(2)], day(5))).toEqual([day(2)]);
});

describe('the days of a month', () => {
  // The times are chosen against the limits: the first day allowed is given by its end, the last
  // by its start. Both must still be selectable.
  const limits = { minDate: endOfDay(day(3)), maxDate: day(8) };
  // Each string describes 2 to 9 May, with "-" for a day without a type. In the second row 2 May
  // is selected but lies before `minDate`: 'disabled' wins.
  test.each<[CalendarType, Selection, types: string]>([
    ['single', { selected: day(4), range: [] }, 'disabled - selected - - - - disabled'],
    ['multiple', { selected: [day(2), day(6)], range: [] }, 'disabled - - - selected - - disabled'],
    ['range', { range: range(3) }, 'disabled start - - - - - disabled'],
    ['range', { range: range(4, 7) }, 'disabled - start middle middle end - disabled'],
    ['range', { range: range(5, 5) }, 'disabled - - start-end - - - disabled'],
  ])('in a calendar of type "%s"', (type, selection, types) => {
    const days = Array.from({ length: 8 }, (_, place) => day(place + 2));
    const drawn = days.map(date => dayType(date, selection, { type, ...limits }) ?? '-');
    expect(drawn.join(' ')).toBe(types);
  });

  // The pairs are the places of the first and last day. September 2024 starts on a Sunday: place
  // 0, or 6 if weeks start on Monday, and 29 places later comes the 30th. March 2025 reaches place
  // 36, beyond the 35 places of five rows.
  test.each([
    ['2024-09 from Sunday', new Date(2024, 8, 30), 0, [0, 29]],
    ['2024-09 from Monday', new Date(2024, 8, 30), 1, [6, 35]],
    ['2025-03 from Sunday', new Date(2025, 2, 1), 0, [6, 36]],
    ['2024-02 from Sunday', new Date(2024, 1, 1), 0, [4, 32]],
  ])('are placed in the grid: %s', (_, month, firstDayOfWeek, ends) => {
    const grid = monthGrid(month, firstDayOfWeek);
    expect(grid).toHaveLength(42);
    expect([grid.findIndex(date => date), grid.findLastIndex(date => date)]).toEqual(ends);
  });
});

describe('opening the calendar', () => {
  // Has a time of day, so the cases that expect `today` also check that the time is kept.
  const today = new Date(2026, 4, 20, 15, 30);
  const last: Selection = { selected: day(1), range: range(1, 2) };

  // The last column lists only what opening changes; it is laid over `last`, so the rest of the
  // earlier selection must survive. In the range case the displayed date keeps its 9:00, while the
  // range is widened to whole days. If the range has no start, the calendar shows today.
  test.each<[string, Omit<Parameters<typeof openCalendar>[1], 'today'>, Date, Partial<Selection>]>([
    ['keeps the last selection', { type: 'single' }, today, {}],
    ['shows the first month allowed', { type: 'single', minDate: day(40) }, day(40), {}],
    ['selects a day', { type: 'single', defaultDate: day(7) }, day(7), { selected: day(7) }],
    ['selects no days', { type: 'multiple', defaultDate: [] }, today, { selected: [] }],
    [
      'selects whole days as a range',
      { type: 'range', defaultDate: [new Date(2026, 4, 3, 9), new Date(2026, 4, 5, 9)] },
      new Date(2026, 4, 3, 9),
      { range: range(3, 5) },
    ],
    [
      'selects a range without a start',
      { type: 'range', defaultDate: [undefined, day(5)] },
      today,
      { range: [undefined, endOfDay(day(5))] },
    ],
    ['keeps the last range for an empty default', { type: 'range', defaultDate: [] }, today, {}],
  ])('%s', (_, options, date, change) => {
    expect(openCalendar(last, { ...options, today })).toEqual({
      date,
      selection: { ...last, ...change },
    });
  });
});

// `confirmable` returns the value to report, or undefined while a range lacks its end or a list is
// empty.
test('only a complete selection can be confirmed', () => {
  expect(confirmable('range', { range: range(3) })).toBeUndefined();
  expect(confirmable('range', { range: range(3, 4) })).toEqual(range(3, 4));
  expect(confirmable('multiple', { selected: [], range: [] })).toBeUndefined();
  // a month selected with type "multiple"
  expect(confirmable('multiple', { selected: day(3), range: [] })).toEqual(day(3));
});
