import { ASSET_CODE_QEL } from '@/core/constants';

/** Amount from the server, which may be a number, a string or missing. */
export type Amount = number | string | null | undefined;

/** Converts an amount to a number for calculations. Missing and invalid amounts count as 0. */
export const toNumber = (value: Amount) => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};

const withoutTrailingZeros = (text: string) => text.replace(/(\.\d*?)0+$/, '$1').replace(/\.$/, '');

/** Rounds to a number of decimal places and removes trailing zeros. */
export const toFixedTrim = (value: number | string, digits = 2) =>
  withoutTrailingZeros(Number(value).toFixed(digits));

/** Adds thousands separators: "1,234,567.5". */
export const formatWithThousands = (value: Amount) => {
  const [whole = '', ...decimals] = String(value ?? 0).split('.');
  return [whole.replace(/(?<=\d)(?=(\d{3})+(?!\d))/g, ','), ...decimals].join('.');
};

type Unit = readonly [size: number, name: string];

/** Sorted by size, largest first. */
const LETTERS: readonly Unit[] = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
];
const CHINESE: readonly Unit[] = [
  [1e8, '亿'],
  [1e4, '万'],
];

/** Selects the unit before rounding, so 999.999 gets none. */
const inUnits = (value: Amount, units: readonly Unit[]) => {
  const number = Number(value);
  const magnitude = Math.abs(number);
  const [size, unit] = units.find(([least]) => magnitude >= least) ?? [1, ''];
  return { sign: number < 0 ? '-' : '', figure: magnitude / size, unit };
};

const isNumeric = (value: Amount) => Number.isFinite(Number(value));

/** Formats with Chinese units: "9.88万", "1.2亿". */
export const formatAmount = (value: Amount, digits = 2) => {
  if (!isNumeric(value)) return '0';
  const { sign, figure, unit } = inUnits(value, CHINESE);
  return sign + formatWithThousands(toFixedTrim(figure, digits)) + unit;
};

/** Formats with K, M, B and T: "1.5K", "2M". */
export const formatNumberWithUnit = (value: Amount, digits = 2) => {
  if (value === null || !isNumeric(value)) return '0.00';
  const { sign, figure, unit } = inUnits(value, LETTERS);
  return sign + toFixedTrim(figure, digits) + unit;
};

/** Like `formatTradeValue`, with the unit as a separate string. */
export const getFormattedNumberParts = (value: Amount) => {
  if (value === null || !isNumeric(value)) return { formattedValue: '0', unit: '' };
  const { sign, figure, unit } = inUnits(value, LETTERS);
  const digits = unit ? 2 : figure > 1 ? 4 : 8;
  return { formattedValue: sign + toFixedTrim(figure, digits), unit };
};

/** Formats token amounts and prices, with more decimal places for small ones: "0.98765432", "-2.5K". */
export const formatTradeValue = (value: Amount) => {
  if (!isNumeric(value)) return '-';
  const { formattedValue, unit } = getFormattedNumberParts(value);
  return formattedValue + unit;
};

/**
 * Rounded number as a string, for display only: tiny numbers become "1.2e-7". Use `toPlainDecimal` for input
 * fields and requests.
 */
export const formatNumToString = (value: Amount, digits = 2) =>
  String(Number(Number(value ?? 0).toFixed(digits)));

/**
 * Rounded number without an exponent, for input fields and requests. A string with few enough decimal places
 * keeps all its digits, even beyond the precision of a number. Invalid numbers give an empty string.
 */
export const toPlainDecimal = (value: Amount, digits = 8) => {
  const typed = /^-?\d+(?:\.(\d*))?$/.exec(String(value));
  if (typeof value === 'string' && typed && (typed[1]?.length ?? 0) <= digits) {
    return withoutTrailingZeros(value);
  }
  const number = Number(formatNumToString(value, digits));
  if (!Number.isFinite(number)) return '';
  if (Math.abs(number) >= 1e21) return BigInt(number).toString();
  return Math.abs(number) < 1e-6 ? toFixedTrim(number, digits) : String(number);
};

/** Number with all its decimal places, without an exponent. A missing amount gives "0"; see also `orDash`. */
export const toExactDecimal = (value: Amount) => toPlainDecimal(value, 20) || '0';

/** Value from the server with all its decimal places, or "-" if it is missing. Texts are returned unchanged. */
export const orDash = (value: Amount) => {
  if (value === null || value === undefined || value === '') return '-';
  return toPlainDecimal(value, 20) || (typeof value === 'string' ? value : '-');
};

/** Formats as "66 QEL", with an optional sign. A missing amount gives "-". */
export const inQel = (amount: Amount, sign: '' | '+' | '-' = '') => {
  const figure = orDash(amount);
  return figure === '-' ? figure : `${sign}${figure} ${ASSET_CODE_QEL}`;
};

/** Formats as "¥66". A missing amount gives "-". */
export const inMoney = (amount: Amount, symbol = '¥') => {
  const figure = orDash(amount);
  return figure === '-' ? figure : symbol + figure;
};

/**
 * Turns a typed comma into the decimal point, unless there already is one: the decimal key of some phones writes a
 * comma. Commas of pasted numbers stay, and the field removes them.
 *
 * `lastResult` is what this function returned for the previous change. With fast typing, "1,5" can arrive before the
 * phone displays the corrected "1.".
 */
export const withDecimalPoint = (typed: string, lastResult = '') => {
  const comma = typed.lastIndexOf(',');
  if (comma < 0 || typed.includes('.')) return typed;
  const whole = typed.slice(0, comma);
  const decimals = typed.slice(comma + 1);
  const isNotDisplayedYet =
    lastResult.startsWith(`${whole}.`) && typed.length <= lastResult.length + 1;
  // before three digits, the comma may as well be the thousands separator of a pasted number
  const isInserted = whole + decimals === lastResult && decimals.length !== 3;
  return decimals === '' || isNotDisplayedYet || isInserted ? `${whole}.${decimals}` : typed;
};

/** Removes invalid characters from a typed amount, and excess decimal places. */
export const onlyNumber = (input: string, decimals = 2) => {
  const [whole = '', ...rest] = input.replace(/[^\d.]/g, '').split('.');
  const digits = whole.replace(/^0+(?=\d)/, '');
  if (rest.length === 0) return digits;
  return `${digits || '0'}.${rest.join('').slice(0, decimals)}`;
};
