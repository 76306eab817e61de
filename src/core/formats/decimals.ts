/** Exact decimal number: `units` divided by 10 to the power of `places`. With floats, 3 × 0.1 exceeds 0.3. */
type Decimal = { units: bigint; places: number };

const read = (text: string): Decimal => {
  const [whole = '', part = ''] = text.split('.');
  return { units: BigInt(whole + part || 0), places: part.length };
};

const write = (units: bigint, places: number) => {
  const digits = String(units).padStart(places + 1, '0');
  const whole = digits.slice(0, digits.length - places);
  const part = digits.slice(digits.length - places).replace(/0+$/, '');
  return part ? `${whole}.${part}` : whole;
};

export const isZero = (text: string) => read(text).units === 0n;

/** Product of two decimals, rounded to `digits` decimal places. */
export const multiplied = (one: string, other: string, digits: number) => {
  const [a, b] = [read(one), read(other)];
  const units = a.units * b.units;
  const surplus = a.places + b.places - digits;
  if (surplus <= 0) return write(units, a.places + b.places);
  const step = 10n ** BigInt(surplus);
  return write((units + step / 2n) / step, digits);
};

/**
 * Quantity that `sum` buys at `price`, truncated to `digits` decimal places, since a rounded-up one would cost more
 * than the balance. A price of 0 gives "0".
 */
export const affordable = (sum: string, price: string, digits: number) => {
  const [a, b] = [read(sum), read(price)];
  if (b.units === 0n) return '0';
  const units = a.units * 10n ** BigInt(digits + b.places);
  return write(units / (b.units * 10n ** BigInt(a.places)), digits);
};

/** `percent` of a balance, truncated for the same reason. */
export const shareOf = (balance: string, percent: number, digits: number) =>
  affordable(multiplied(balance, String(percent), 20), '100', digits);
