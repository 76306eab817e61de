import { cleanPhone } from './phone-numbers';

test.each([
  ['138 0013-8000', 86, '13800138000'],
  ['+8613800138000', 86, '13800138000'],
  ['0086 138 0013 8000', 86, '13800138000'],
  ['8613800138000', 86, '13800138000'],
  ['+852 5123 4567', 852, '51234567'],
  ['86', 86, '86'],
  ['138001380001', 86, '13800138000'],
])('"%s" with calling code +%i', (typed, areaCode, number) => {
  expect(cleanPhone(typed, areaCode)).toBe(number);
});
