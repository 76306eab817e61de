import { toPlainDecimal, type Amount } from '@/core/formats/numbers';

/** A figure just as the server knows it, in plain digits. */
export const asSent = (value: Amount) => toPlainDecimal(value, 20) || '0';

/** The same, for figures that a record may lack: a market order has no price of its own. */
export const orDash = (value: Amount) =>
  value === null || value === undefined || value === '' ? '-' : toPlainDecimal(value, 20) || '-';
