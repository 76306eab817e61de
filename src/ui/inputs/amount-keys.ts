/** How far an amount may be typed. */
export type AmountLimits = {
  /** Most digits, the point not counted. */
  maxLength?: number;
  /** Most decimals. */
  precision: number;
};

/** The amount after a key was pressed. */
export const pressAmountKey = (amount: string, key: string, limits: AmountLimits) => {
  if (key === 'delete') return amount.slice(0, -1);
  if (key === '.') return amount.includes('.') ? amount : `${amount || '0'}.`;
  if (amount === '0') return key;
  const [digits = '', decimals = ''] = amount.split('.');
  const full = digits.length + decimals.length >= (limits.maxLength ?? Infinity);
  const exact = decimals.length > 0 && decimals.length >= limits.precision;
  return full || exact ? amount : amount + key;
};

/** Whether something can be paid with the amount: digits with whole decimals, more than nothing. */
export const isPayable = (amount: string) => /^\d+(\.\d+)?$/.test(amount) && /[1-9]/.test(amount);
