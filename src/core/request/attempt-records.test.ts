import { findRecord } from './attempt-records';

const SENT = Date.parse('2026-05-01T18:00:00+08:00');

const isFound = (sent: unknown, item: object) => {
  const attempt = {
    userId: '',
    kind: '',
    id: '',
    since: SENT,
    summary: [],
    record: { value: sent },
  };
  return findRecord([item], attempt) === item;
};

test.each([
  [12.5, 12.5, true],
  [12.5, '12.50', true],
  ['12.50', 12.5, true],
  [20, '20', true],
  [20, '20.00000000', true],
  [0.0000001, '0.00000010', true],
  [20, 200, false],
  [0, null, false],
  ['书款 ', '书款', true],
  ['', null, true],
  // ids that are too long for a number
  ['1935480127650349057', '1935480127650349056', false],
  ['013', '13', false],
  [undefined, 'anything', true],
])('%j, stored as %j', (sent, stored, expected) => {
  expect(isFound(sent, { value: stored })).toBe(expected);
});

test.each([
  ['2026-05-01 17:59:45', false],
  ['2026-05-01 17:59:55', true],
  ['2026-05-01 18:01:30', true],
  ['2026-05-01 18:03:00', false],
  ['2026-05-01T18:00:00Z', false],
])('a record of %s for a request at 18:00:00', (createTime, expected) => {
  expect(isFound(5, { value: 5, createTime })).toBe(expected);
});
