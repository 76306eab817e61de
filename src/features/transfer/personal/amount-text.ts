import { pressAmountKey } from '@/ui/inputs/amount-keys';

/** How far an amount of a transfer can be typed. */
export const AMOUNT_LIMITS = { maxLength: 12, precision: 2 };

/** What was typed or pasted into an amount, as the keypad would have taken it; nothing for what is no number. */
export const readAmount = (typed: string) => {
  const text = typed.trim();
  if (!/^\d*\.?\d*$/.test(text)) return undefined;
  return [...text].reduce((amount, key) => pressAmountKey(amount, key, AMOUNT_LIMITS), '');
};

/** "12." stands for 12. */
export const wholeAmount = (amount: string) => amount.replace(/\.$/, '');
