/*
 * Checks the countdown texts against a frozen clock, so that each expected remainder is exact.
 */
import { textBeforeOpening, remainingTimeText, TimeCounter } from './time-counter';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-01T12:00:00+08:00') }));
afterEach(() => jest.useRealTimers());

// "2026-05-03 12:20:00" reads "2天": the zero hours take the second place, so the 20 minutes are
// dropped. A date alone lasts until midnight.
test.each([
  ['2026-05-03 17:30:00', '2天5小时', [2, 5, 30]],
  ['2026-05-03 12:20:00', '2天', [2, 0, 20]],
  ['2026-05-01 15:20:59', '3小时20分钟', [0, 3, 20]],
  ['2026-05-01 12:00:30', '不到1分钟', [0, 0, 0]],
  ['2026-05-01 12:00:00', '', [0, 0, 0]],
  ['2026-05-01', '12小时', [0, 12, 0]],
  [null, '', [0, 0, 0]],
])('time remaining until %s', (end, text, [day, hour, minute]) => {
  const counter = new TimeCounter(end).calc();
  expect(counter.text()).toBe(text);
  expect(counter.get()).toEqual({ day, hour, minute });
  expect(remainingTimeText(end)).toBe(text && `(剩余${text})`);
});

// Three days and one hour still pass, since whole days are compared.
test.each([
  ['2026-05-11 12:00:00', '尚未开启'],
  ['2026-05-04 13:00:00', '3天1小时后开启投票'],
  ['2026-05-01 11:59:00', '尚未开启'],
  [undefined, '尚未开启'],
])('label of a button whose stage starts at %s', (start, text) => {
  expect(textBeforeOpening(start, '投票')).toBe(text);
});
