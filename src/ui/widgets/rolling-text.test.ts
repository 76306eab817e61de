import { rollingText } from './rolling-text';

test.each([
  [1234.5, { toFixed: 2, useGrouping: true }, '1,234.5'],
  ['-1234', { useGrouping: true }, '-1,234'],
  [0.1 + 0.2, {}, '0.30000000000000004'],
  [0.1 + 0.2, { toFixed: 2 }, '0.3'],
  ['0.00000012', { useGrouping: true }, '0.00000012'],
  ['1,234', { useGrouping: true }, '1,234'],
  ['1.2万', { toFixed: 0 }, '1.2万'],
  ['', {}, '0'],
  [undefined, {}, '0'],
])('%s with %j shows %s', (value, options, text) => expect(rollingText(value, options)).toBe(text));
