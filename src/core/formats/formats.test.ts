import { hexToHsl, hexToRgba, hslToHex } from './colours';
import { maskAccount, maskRealName } from './masks';
import { calculateTimeLeft, formatTimestamp, readServerTime } from './times';
import { generateUUID } from './uuid';

test.each([
  ['13800138000', '138****8000'],
  ['li@example.com', 'l*@example.com'],
  ['liwei1@example.com', 'liw*i1@example.com'],
  ['abcdef', 'abcdef'],
  ['abcdefg', 'abcdefg'],
  ['', '—'],
  [undefined, '—'],
])('the account %s is masked as %s', (account, shown) => expect(maskAccount(account)).toBe(shown));

test.each([
  ['欧阳明月', '欧**月'],
  ['李伟', '李*'],
  ['李', '*'],
  [undefined, ''],
])('the name %s is masked as %s', (name, shown) => expect(maskRealName(name)).toBe(shown));

test.each([
  ['2026-05-01 23:30:00', '2026-05-01T15:30:00Z'],
  ['2026-05-01 00:10', '2026-04-30T16:10:00Z'],
  ['2026-05-01', '2026-04-30T16:00:00Z'],
  ['2026-05-01T23:30:00.123', '2026-05-01T15:30:00Z'],
])('the server time %s is %s', (time, instant) =>
  expect(readServerTime(time)).toBe(Date.parse(instant)),
);

test('invalid server times give NaN', () => {
  expect([null, '', 'soon', '1777649400000'].map(readServerTime)).toEqual([NaN, NaN, NaN, NaN]);
});

test('timestamps are formatted in local time', () => {
  const time = new Date(2026, 2, 5, 7, 8, 9).getTime();
  const patterns = [undefined, 'yyyy-MM-dd', 'HH:mm:ss', 'MM', 'dd.MM.'];
  expect(patterns.map(pattern => formatTimestamp(String(time), pattern))).toEqual([
    '2026-03-05 07:08:09',
    '2026-03-05',
    '07:08:09',
    '03',
    '2026-03-05 07:08:09',
  ]);
  expect(formatTimestamp(undefined, 'yyyy')).toBe('NaN');
});

test.each([
  [49 * 60, { value: 2, unit: '天' }],
  [90, { value: 1, unit: '小时' }],
  [0.5, { value: 0, unit: '分钟' }],
  [0, { value: '', unit: '' }],
  [NaN, { value: '', unit: '' }],
])('time left for %s minutes', (minutes, left) => {
  jest.useFakeTimers({ now: 1e12 });
  expect(calculateTimeLeft(1e12 + minutes * 60_000)).toEqual(left);
  jest.useRealTimers();
});

test('colours are converted to hue, saturation and lightness, and back', () => {
  expect(hslToHex(270, 100, 50)).toBe('#8000ff');
  expect(hslToHex(-30, 120, 50)).toBe('#ff0080');
  expect(hexToHsl('#ffffff')).toEqual({ h: 0, s: 0, l: 100 });
  for (const colour of ['#885bff', '#fd5749', '#66d193', '#ff0080', '#141826']) {
    const { h, s, l } = hexToHsl(colour);
    expect(hslToHex(h, s, l)).toBe(colour);
  }
});

test('UUIDs have the format of version 4', () => {
  expect(generateUUID()).toMatch(
    /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/,
  );
});

test.each([
  ['#3E4453', 0, 'rgba(62,68,83,0)'],
  ['#fA0', 0.5, 'rgba(255,170,0,0.5)'],
  ['white', 0, 'white'],
  ['#12345', 1, '#12345'],
])('%s with opacity %s is %s', (colour, alpha, shown) =>
  expect(hexToRgba(colour, alpha)).toBe(shown),
);
