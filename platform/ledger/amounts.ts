const DECIMALS = 8;
const ONE = 10n ** BigInt(DECIMALS);

/** Quantity in units of 0.00000001, which avoids rounding errors. */
export type Amount = bigint;

export const amount = (value: number | string): Amount => {
  const text = typeof value === 'number' ? value.toFixed(DECIMALS) : value;
  const [, sign, whole = '', part = ''] = /^(-?)(\d+)(?:\.(\d*))?$/.exec(text) ?? [];
  if (!whole) throw new Error(`"${text}" is not an amount.`);
  const units = BigInt(whole) * ONE + BigInt(part.slice(0, DECIMALS).padEnd(DECIMALS, '0'));
  return sign ? -units : units;
};

/** Converts an amount to a number for responses. */
export const toNumber = (units: Amount) => Number(units) / Number(ONE);

export const times = (one: Amount, other: Amount): Amount => (one * other) / ONE;

export const dividedBy = (one: Amount, other: Amount): Amount => (one * ONE) / other;
