import { pressAmountKey } from '@/ui/inputs/amount-keys';

/** Maximum number of digits and decimals in the amounts of a transfer. */
export const AMOUNT_LIMITS = { maxLength: 12, precision: 2 };

/** Amount from typed or pasted text, limited like input from the keypad. Undefined if the text is not a number. */
export const readAmount = (typed: string) => {
  const text = typed.trim();
  if (!/^\d*\.?\d*$/.test(text)) return undefined;
  return [...text].reduce((amount, key) => pressAmountKey(amount, key, AMOUNT_LIMITS), '');
};

/** Removes a decimal point at the end, as in "12.". */
export const wholeAmount = (amount: string) => amount.replace(/\.$/, '');
