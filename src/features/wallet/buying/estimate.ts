import { toPlainDecimal } from '@/core/formats/numbers';

const MAX_PRICE_DECIMALS = 18;

/** Cost of an amount, rounded to two decimals. Uses integers to avoid floating-point errors. */
export const estimate = (amount: string, price: number) => {
  const typed = amount.replace(/\.$/, '');
  if (!typed || !price) return '0.00';
  const digits = (text: string) => text.split('.')[1]?.length ?? 0;
  const priceText = toPlainDecimal(price, MAX_PRICE_DECIMALS);
  const scale = digits(typed) + digits(priceText);
  const whole = BigInt(typed.replace('.', '')) * BigInt(priceText.replace('.', ''));
  const cents =
    scale > 2
      ? (whole + 5n * 10n ** BigInt(scale - 3)) / 10n ** BigInt(scale - 2)
      : whole * 10n ** BigInt(2 - scale);
  const text = String(cents).padStart(3, '0');
  return `${text.slice(0, -2)}.${text.slice(-2)}`;
};
