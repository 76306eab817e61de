import { pressCodeKey } from './code-keys';
import type { PadKey } from './pads';

test.each<[string, code: string, key: PadKey, refused: boolean, result: string]>([
  ['a digit is appended', '12345', '6', false, '123456'],
  ['a seventh digit is ignored', '123456', '7', false, '123456'],
  ['delete takes the last digit', '123', 'delete', false, '12'],
  ['delete on nothing', '', 'delete', false, ''],
  ['after a refusal a digit begins anew', '', '7', true, '7'],
  ['after a refusal a digit replaces a full code', '123456', '7', true, '7'],
  ['after a refusal delete empties the code', '123', 'delete', true, ''],
])('%s', (_, code, key, refused, result) => {
  expect(pressCodeKey(code, key, refused)).toBe(result);
});
