export type AmountLimits = {
  /** Maximum number of digits, not counting the decimal point. */
  maxLength?: number;
  /** Maximum number of decimals. */
  precision: number;
};

/** Amount after a key press. */
export const pressAmountKey = (amount: string, key: string, limits: AmountLimits) => {
  if (key === 'delete') return amount.slice(0, -1);
  if (key === '.') return amount.includes('.') ? amount : `${amount || '0'}.`;
  if (amount === '0') return key;
  const [digits = '', decimals = ''] = amount.split('.');
  const full = digits.length + decimals.length >= (limits.maxLength ?? Infinity);
  const exact = decimals.length > 0 && decimals.length >= limits.precision;
  return full || exact ? amount : amount + key;
};

/** Whether the text is a complete, positive amount. */
export const isPayable = (amount: string) => /^\d+(\.\d+)?$/.test(amount) && /[1-9]/.test(amount);
