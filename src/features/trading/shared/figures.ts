import { toPlainDecimal, type Amount } from '@/core/formats/numbers';

/** A figure just as the server knows it, in plain digits. */
export const asSent = (value: Amount) => toPlainDecimal(value, 20) || '0';
