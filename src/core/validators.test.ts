/*
 * Runs the validators through one table of accepted and rejected values, and the calling code
 * lookup through another. The validators take `unknown`, so some rows contain numbers, null or
 * undefined.
 */
import {
  matchCountryCode,
  validateBankAccountNumber,
  validateEmail,
  validateIdCardNumber,
  validatePassport,
  validatePhone,
  validateSgpNric,
  validateSgpPassport,
} from './validators';

/**
 * In the identity card rows, the weighted sum of 11010519491231002 is 167, and 167 % 11 = 2
 * selects 'X'. The same number ending in 1 therefore fails, while the one with month 13 is already
 * rejected by the pattern.
 */
const CASES: readonly [
  name: string,
  check: (value: unknown) => boolean,
  valid: unknown[],
  invalid: unknown[],
][] = [
  [
    'phone without a calling code',
    validatePhone,
    ['13800138000', 'any text'],
    ['', undefined, 13800138000],
  ],
  [
    'mainland phone',
    value => validatePhone(value, '86'),
    [' 13800138000 '],
    ['12800138000', '1380013800'],
  ],
  ['Singapore phone', value => validatePhone(value, 65), [' 98887777'], ['58887777']],
  ['Hong Kong phone', value => validatePhone(value, 852), ['58887777'], ['588877771']],
  ['phone of an unknown code', value => validatePhone(value, 1), [], ['2025550123']],
  [
    'e-mail',
    validateEmail,
    [' li.wei_2-x@mail-1.example.com '],
    ['a..b@example.com', 'a@example.c', 'é@example.com', 'a@example', '@example.com', null],
  ],
  [
    'identity card',
    validateIdCardNumber,
    ['11010519491231002X', ' 11010519491231002x '],
    ['110105194912310021', '110105194913310022', '110105491231002', ''],
  ],
  [
    'bank account',
    validateBankAccountNumber,
    ['6222021234567890', '6222021234567890123'],
    ['622202123456789', '6222 0212 3456 7890', '62220212345678901234'],
  ],
  ['NRIC', validateSgpNric, [' s1234567d '], ['E1234567D', 'S123456D']],
  ['Singapore passport', validateSgpPassport, ['e1234567k'], ['S12345678']],
  ['passport', validatePassport, ['EJ1234567'], ['E123', 'E1234-567']],
];

test.each(CASES)('%s', (_, check, valid, invalid) => {
  // Collects the wrongly judged values, so that a failure shows them instead of just true or
  // false.
  expect(valid.filter(value => !check(value))).toEqual([]);
  expect(invalid.filter(value => check(value))).toEqual([]);
});

// 98887777 fits both 65 and 852, and 65 is tried first. The last two rows match no pattern, as the
// leading space is not trimmed, and fall back to 86.
test.each([
  ['98887777', 65],
  ['58887777', 852],
  ['13800138000', 86],
  [' 98887777', 86],
  ['abc', 86],
])('the calling code of "%s" is %s', (phone, code) => expect(matchCountryCode(phone)).toBe(code));
