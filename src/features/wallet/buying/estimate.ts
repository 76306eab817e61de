import { toPlainDecimal } from '@/core/formats/numbers';

/** More than any price has. */
const DECIMALS = 18;

/** What an amount costs, with two decimals: worked out in whole numbers, so that no cent is lost. */
export const estimate = (amount: string, price: number) => {
  const typed = amount.replace(/\.$/, '');
  if (!typed || !price) return '0.00';
  const digits = (text: string) => text.split('.')[1]?.length ?? 0;
  const priceText = toPlainDecimal(price, DECIMALS);
  const scale = digits(typed) + digits(priceText);
  const whole = BigInt(typed.replace('.', '')) * BigInt(priceText.replace('.', ''));
  const cents =
    scale > 2
      ? (whole + 5n * 10n ** BigInt(scale - 3)) / 10n ** BigInt(scale - 2)
      : whole * 10n ** BigInt(2 - scale);
  const text = String(cents).padStart(3, '0');
  return `${text.slice(0, -2)}.${text.slice(-2)}`;
};
