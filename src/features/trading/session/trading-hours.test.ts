/*
 * Tests the pure functions for trading hours with tables of inputs and results, mostly at the
 * edges of the accepted ranges. Every time is passed in, so no clock has to be faked.
 */
import {
  formatTradingCountdown,
  formatTradingHour,
  getOrderPriceError,
  getTradingWindow,
  isValidOrderLimitConfig,
  parseServerTime,
} from './trading-hours';

const BEIJING_MINUTES = 480;
/**
 * The fixed +08:00 matches the 480 minutes above, so results do not depend on the machine's time
 * zone.
 */
const at = (time: string) => Date.parse(`2026-05-${time.replace(' ', 'T')}+08:00`);

// Text must consist of digits, which rejects '1.5' and '1e9' but reads '0017' as 17 seconds. The
// upper bound is itself excluded, so 8_639_999_999_999 is the last valid value.
test.each<[unknown, number | null]>([
  [1_700_000_000, 1_700_000_000_000],
  ['1700000000', 1_700_000_000_000],
  ['0017', 17_000],
  [8_639_999_999_999, 8_639_999_999_999_000],
  ...[0, -5, 1.5, '1.5', '1e9', '', null, true, 8_640_000_000_000].map((value): [unknown, null] => [
    value,
    null,
  ]),
])('the server time %p is read as %p', (value, expected) => {
  expect(parseServerTime(value)).toBe(expected);
});

/** Opening and closing hour, current time, then the expected state, next opening and countdown. */
test.each<[number, number, string, boolean, string, (string | number)[] | null]>([
  [9, 17, '10 08:30:00', false, '10 09:00:00', ['opening', 1800]],
  [9, 17, '10 09:00:00', true, '11 09:00:00', null],
  [9, 17, '10 16:59:30', true, '11 09:00:00', ['closing', 30]],
  [9, 17, '10 17:00:00', false, '11 09:00:00', null],
  [22, 2, '10 01:00:00.500', true, '10 22:00:00', ['closing', 3600]],
  [22, 2, '10 03:00:00', false, '10 22:00:00', null],
  [0, 24, '10 00:00:00', true, '11 00:00:00', null],
  [0, 24, '10 23:59:59', true, '11 00:00:00', ['closing', 1]],
])('open from %i to %i, at %s', (open, close, time, isOpen, nextOpening, countdown) => {
  // For hours 22 to 2 at 01:00:00.500, today's opening is still ahead, so the window began at
  // 22:00 the day before and closes at 02:00. The 3599.5 seconds left are rounded up to 3600.
  const found = getTradingWindow(at(time), BEIJING_MINUTES, open, close);
  expect(found).toMatchObject({ isOpen, nextOpeningTime: at(nextOpening) });
  expect(found?.countdown && Object.values(found.countdown)).toEqual(countdown);
});

// Offsets may reach 840 minutes either way, so 841 just fails. Hour 24 is accepted for closing but
// not for opening.
test.each([
  [480, 9, 9],
  [480, 24, 3],
  [480, 9, 25],
  [480, 9.5, 17],
  [841, 9, 17],
  [-841, 9, 17],
  [NaN, 9, 17],
])('offset %p with opening hours from %p to %p is invalid', (offset, open, close) => {
  expect(getTradingWindow(at('10 10:00:00'), offset, open, close)).toBeNull();
});

test('hours and countdowns are written with two digits each', () => {
  expect([9, 24].map(formatTradingHour)).toEqual(['09:00', '24:00']);
  // Parts of a second round up, negative values become zero, and minutes do not carry over into
  // hours.
  expect([61, 59.2, -3, 3600].map(formatTradingCountdown)).toEqual([
    '01:01',
    '01:00',
    '00:00',
    '60:00',
  ]);
});

const BAND = { limitDown: 10, limitUp: 15 };

// The price is checked before the limits, so NaN with empty limits gives 'invalidPrice'.
test.each([
  [10, BAND, null],
  [15, BAND, null],
  [9.999, BAND, 'belowLimit'],
  [15.001, BAND, 'aboveLimit'],
  [0, BAND, 'invalidPrice'],
  [NaN, {}, 'invalidPrice'],
  [12, { limitDown: '10', limitUp: '15' }, 'invalidLimits'],
])('validating the price %p against %p gives %p', (price, limits, expected) => {
  expect(getOrderPriceError(price, limits)).toBe(expected);
});

test.each([
  [{ limitDown: 0, limitUp: 1 }, true],
  [{ limitDown: 2, limitUp: 2 }, true],
  [{ limitDown: 0, limitUp: 0 }, false],
  [{ limitDown: 3, limitUp: 2 }, false],
  [{ limitDown: -1, limitUp: 2 }, false],
  [null, false],
])('price limits %p are valid: %p', (limits, expected) => {
  expect(isValidOrderLimitConfig(limits)).toBe(expected);
});
