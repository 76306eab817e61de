import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result, wholeResult, type ApiResponse } from '@/core/request/result';
import type { OrderStatus } from './order-status';
import { aesEncrypt, formatPublicKey, generateAESKey, rsaEncrypt } from './crypto';

export type OrderNumbers = { transactionNo: string; varnelOrderNo: string };

/** Merchant order, paid with the user's QEL. */
export type QelPayOrder = {
  /** A code of `OrderStatusCodeMap`. */
  orderStatus: string;
  /** `orderStatus` as an enum value, added by the app; undefined for unknown codes. */
  status?: OrderStatus;
  merchantName: string;
  productName?: string;
  /** QEL. */
  amount: number;
  /** Can be paid without the transfer password. */
  freePassword?: boolean;
  /** The user's balance is too low. */
  isReCharge?: boolean;
};

/** These endpoints belong to another service, whose paths have no prefix. */
const SERVICE = { notPrefix: true };

export const queryOrderInfo = (order: OrderNumbers, quiet?: Quiet) =>
  wholeResult(
    request.post<QelPayOrder, ApiResponse<QelPayOrder>>('/qel/qelPay/queryOrderInfo', order, {
      ...SERVICE,
      ...quiet,
    }),
  );

export const getRsaPublicKey = () =>
  result(request.post<string>('/qel/system/config/getPublicRsaKey', {}, SERVICE));

type Confirmation = OrderNumbers & {
  /** Plain text; empty for a payment without a password. */
  payPassword: string;
  /** Empty if the location is unknown. */
  longitude: string;
  latitude: string;
  isVirtual: boolean;
  device: string;
  userId: string;
};

/** Encrypts the password with a one-time AES key, and that key with the platform's public RSA key. */
export const confirmPay = (
  { payPassword, ...payment }: Confirmation,
  publicKey: string,
  quiet?: Quiet,
) => {
  const key = generateAESKey();
  return result(
    request.post(
      '/qel/qelPay/confirmPay',
      { ...payment, payPassword: payPassword && aesEncrypt(payPassword, key) },
      {
        ...SERVICE,
        ...quiet,
        headers: { 'X-Api-Secret-AES': rsaEncrypt(key, formatPublicKey(publicKey)) },
      },
    ),
  );
};
