import { pressCodeKey } from './code-keys';
import type { PadKey } from './pads';

test.each<[string, code: string, key: PadKey, hasError: boolean, result: string]>([
  ['a digit is appended', '12345', '6', false, '123456'],
  ['a seventh digit is ignored', '123456', '7', false, '123456'],
  ['delete removes the last digit', '123', 'delete', false, '12'],
  ['delete on an empty code', '', 'delete', false, ''],
  ['after an error a digit starts a new code', '', '7', true, '7'],
  ['after an error a digit replaces a full code', '123456', '7', true, '7'],
  ['after an error delete clears the code', '123', 'delete', true, ''],
])('%s', (_, code, key, hasError, result) => {
  expect(pressCodeKey(code, key, hasError)).toBe(result);
});
