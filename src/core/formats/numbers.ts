import { ASSET_CODE_QEL } from '@/core/constants';

/** What the server sends as an amount: a number, its text, or nothing. */
export type Amount = number | string | null | undefined;

/** What counts with an amount: the server writes some as text. One that is missing or no number counts as 0. */
export const toNumber = (value: Amount) => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};

const withoutTrailingZeros = (text: string) => text.replace(/(\.\d*?)0+$/, '$1').replace(/\.$/, '');

/** At most that many decimals, without trailing zeros. */
export const toFixedTrim = (value: number | string, digits = 2) =>
  withoutTrailingZeros(Number(value).toFixed(digits));

/** 1234567.5 as "1,234,567.5". */
export const formatWithThousands = (value: Amount) => {
  const [whole = '', ...decimals] = String(value ?? 0).split('.');
  return [whole.replace(/(?<=\d)(?=(\d{3})+(?!\d))/g, ','), ...decimals].join('.');
};

type Unit = readonly [size: number, name: string];

/** Largest first. */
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

/** The unit goes by the number before it is rounded: 999.999 stays without one. */
const inUnits = (value: Amount, units: readonly Unit[]) => {
  const number = Number(value);
  const magnitude = Math.abs(number);
  const [size, unit] = units.find(([least]) => magnitude >= least) ?? [1, ''];
  return { sign: number < 0 ? '-' : '', figure: magnitude / size, unit };
};

const isNumeric = (value: Amount) => Number.isFinite(Number(value));

/** With the Chinese units: "9.88万", "1.2亿". */
export const formatAmount = (value: Amount, digits = 2) => {
  if (!isNumeric(value)) return '0';
  const { sign, figure, unit } = inUnits(value, CHINESE);
  return sign + formatWithThousands(toFixedTrim(figure, digits)) + unit;
};

/** Compact: "1.5K", "2M". */
export const formatNumberWithUnit = (value: Amount, digits = 2) => {
  if (value === null || !isNumeric(value)) return '0.00';
  const { sign, figure, unit } = inUnits(value, LETTERS);
  return sign + toFixedTrim(figure, digits) + unit;
};

/** `formatTradeValue` with the unit apart. */
export const getFormattedNumberParts = (value: Amount) => {
  if (value === null || !isNumeric(value)) return { formattedValue: '0', unit: '' };
  const { sign, figure, unit } = inUnits(value, LETTERS);
  const digits = unit ? 2 : figure > 1 ? 4 : 8;
  return { formattedValue: sign + toFixedTrim(figure, digits), unit };
};

/** Figures of tokens and trades, small ones with the decimals that matter: "0.98765432", "-2.5K". */
export const formatTradeValue = (value: Amount) => {
  if (!isNumeric(value)) return '-';
  const { formattedValue, unit } = getFormattedNumberParts(value);
  return formattedValue + unit;
};

/**
 * The shortest text of a rounded number, for showing it. A tiny one comes out as "1.2e-7": whatever goes
 * into a field or a request is written by `toPlainDecimal`.
 */
export const formatNumToString = (value: Amount, digits = 2) =>
  String(Number(Number(value ?? 0).toFixed(digits)));

/**
 * The same number in plain digits, for fields and requests. Typed digits stay exactly as they are, however
 * many; what is not a number gives an empty text.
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

/** All decimals in plain digits. A missing amount is "0"; for one that may be unknown there is `orDash`. */
export const toExactDecimal = (value: Amount) => toPlainDecimal(value, 20) || '0';

/** A figure just as the server knows it, in plain digits; "-" for one that it lacks, and for a lacking text. */
export const orDash = (value: Amount) => {
  if (value === null || value === undefined || value === '') return '-';
  return toPlainDecimal(value, 20) || (typeof value === 'string' ? value : '-');
};

/** "66 QEL", with a sign in front where a list has one; "-" for an amount that the server lacks. */
export const inQel = (amount: Amount, sign: '' | '+' | '-' = '') => {
  const figure = orDash(amount);
  return figure === '-' ? figure : `${sign}${figure} ${ASSET_CODE_QEL}`;
};

/** "¥66"; "-" for an amount that the server lacks. */
export const inMoney = (amount: Amount, symbol = '¥') => {
  const figure = orDash(amount);
  return figure === '-' ? figure : symbol + figure;
};

/**
 * Turns a comma typed at the end into the decimal point, unless there already is one: the decimal key of some phones
 * writes a comma. Commas inside pasted numbers stay, and the field removes them.
 *
 * `before` is the previous result. With fast typing, "1,5" can arrive before the phone displays the corrected "1.".
 */
export const withDecimalPoint = (typed: string, before = '') => {
  const comma = typed.lastIndexOf(',');
  if (comma < 0 || typed.includes('.')) return typed;
  const start = `${typed.slice(0, comma)}.`;
  const isTyped = before.startsWith(start) && typed.length <= before.length + 1;
  const end = typed.slice(comma + 1);
  return end === '' || isTyped ? start + end : typed;
};

/** What may be typed as an amount: digits, one point, so many decimals. */
export const onlyNumber = (input: string, decimals = 2) => {
  const [whole = '', ...rest] = input.replace(/[^\d.]/g, '').split('.');
  const digits = whole.replace(/^0+(?=\d)/, '');
  if (rest.length === 0) return digits;
  return `${digits || '0'}.${rest.join('').slice(0, decimals)}`;
};
