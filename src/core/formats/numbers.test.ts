import * as numbers from './numbers';

const { formatAmount, formatNumberWithUnit, formatNumToString, formatTradeValue } = numbers;
const { formatWithThousands, getFormattedNumberParts, onlyNumber, toFixedTrim } = numbers;
const { toPlainDecimal, withDecimalPoint } = numbers;

const check = <Inputs extends unknown[]>(
  format: (...inputs: Inputs) => unknown,
  cases: readonly (readonly [...Inputs, outcome: unknown])[],
) => {
  const shown = cases.map(given => [
    ...given.slice(0, -1),
    format(...(given.slice(0, -1) as unknown as Inputs)),
  ]);
  expect(shown).toEqual(cases);
};

test('toFixedTrim rounds, then removes trailing zeros', () => {
  check(toFixedTrim, [
    [2, 2, '2'],
    [10.1, 2, '10.1'],
    [100, 0, '100'],
    [1.005, 2, '1'],
    [0.125, 2, '0.13'],
    [-0.001, 2, '-0'],
    [1.5e30, 2, '1.5e+30'],
  ]);
});

test('formatWithThousands adds commas', () => {
  check(formatWithThousands, [
    [-1234567.12345, '-1,234,567.12345'],
    ['123', '123'],
    [null, '0'],
  ]);
});

test('formatAmount uses the units 万 and 亿', () => {
  check(formatAmount, [
    [98765.432, 2, '9.88万'],
    ['987654321', 2, '9.88亿'],
    [1234.5, 2, '1,234.5'],
    [-15000, 2, '-1.5万'],
    [9999.999, 2, '10,000'],
    [99999999, 2, '10,000万'],
    ['about 5', 2, '0'],
    [null, 2, '0'],
  ]);
});

test('formatNumberWithUnit uses the units K, M, B and T', () => {
  check(formatNumberWithUnit, [
    [1500, 2, '1.5K'],
    [999.999, 2, '1000'],
    [999999, 2, '1000K'],
    [-2e9, 2, '-2B'],
    [0, 2, '0'],
    [undefined, 2, '0.00'],
    [null, 2, '0.00'],
  ]);
});

test('formatTradeValue shows more decimal places for small numbers', () => {
  check(formatTradeValue, [
    [0.987654321, '0.98765432'],
    [1, '1'],
    ['12.34567', '12.3457'],
    [-2500, '-2.5K'],
    [1.5e12, '1.5T'],
    [null, '0'],
    [undefined, '-'],
    ['--', '-'],
  ]);
  expect(getFormattedNumberParts(-2500)).toEqual({ formattedValue: '-2.5', unit: 'K' });
  expect(getFormattedNumberParts(undefined)).toEqual({ formattedValue: '0', unit: '' });
});

test('toPlainDecimal never uses an exponent, formatNumToString does', () => {
  check(formatNumToString, [
    [0.1 + 0.2, 2, '0.3'],
    [2.5, 0, '3'],
    [-0.001, 2, '0'],
    [0.00000012, 8, '1.2e-7'],
    ['x', 2, 'NaN'],
    [undefined, 2, '0'],
  ]);
  check(toPlainDecimal, [
    [0.1 + 0.2, 8, '0.3'],
    [0.00000012, 8, '0.00000012'],
    ['1.2e-7', 8, '0.00000012'],
    [-0.001, 2, '0'],
    [1e21, 2, '1000000000000000000000'],
    ['1234567890.12345678', 8, '1234567890.12345678'],
    ['1.50', 2, '1.5'],
    ['x', 2, ''],
  ]);
});

test('missing values are shown as a dash, without a unit', () => {
  check(numbers.orDash, [
    [null, '-'],
    ['', '-'],
    [NaN, '-'],
    [0, '0'],
    [0.00000012, '0.00000012'],
    ['2026-05-01 23:30:00', '2026-05-01 23:30:00'],
  ]);
  check(numbers.inQel, [
    [66, '-', '-66 QEL'],
    [null, '+', '-'],
  ]);
  check(numbers.inMoney, [
    [0, '$', '$0'],
    [undefined, '$', '-'],
  ]);
});

test('withDecimalPoint replaces a typed comma, but not a pasted one', () => {
  check(withDecimalPoint, [
    ['1,', '1', '1.'],
    [',', '', '.'],
    ['1.5,', '1.5', '1.5,'],
    ['12,50', '1250', '12.50'],
    ['1,250', '1250', '1,250'],
    ['1,5', '', '1,5'],
    ['1,234', '1', '1,234'],
    ['1,234.5', '', '1,234.5'],
    ['1,234,', '', '1,234.'],
    // typed before the phone displays the point
    ['1,5', '1.', '1.5'],
    ['1,55', '1.5', '1.55'],
    ['1,', '1.5', '1.'],
    ['1,234', '1.', '1,234'],
  ]);
});

test('onlyNumber removes everything that is not part of an amount', () => {
  check(onlyNumber, [
    ['abc', 2, ''],
    ['0.129', 2, '0.12'],
    ['1.2.3', 2, '1.23'],
    ['000', 2, '0'],
    ['007', 2, '7'],
    ['00.5', 2, '0.5'],
    ['.', 2, '0.'],
    ['1,234.', 2, '1234.'],
    ['12.5', 0, '12.'],
  ]);
});
