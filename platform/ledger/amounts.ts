const PLACES = 8;
const ONE = 10n ** BigInt(PLACES);

/** A quantity in units of its eighth decimal, so that no sum is ever rounded. */
export type Amount = bigint;

export const amount = (value: number | string): Amount => {
  const text = typeof value === 'number' ? value.toFixed(PLACES) : value;
  const [, sign, whole = '', part = ''] = /^(-?)(\d+)(?:\.(\d*))?$/.exec(text) ?? [];
  if (!whole) throw new Error(`"${text}" is no amount.`);
  const units = BigInt(whole) * ONE + BigInt(part.slice(0, PLACES).padEnd(PLACES, '0'));
  return sign ? -units : units;
};

/** As records carry it. */
export const toNumber = (units: Amount) => Number(units) / Number(ONE);

export const times = (one: Amount, other: Amount): Amount => (one * other) / ONE;

export const dividedBy = (one: Amount, other: Amount): Amount => (one * ONE) / other;
