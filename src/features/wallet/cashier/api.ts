import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result, wholeResult, type ApiResponse } from '@/core/request/result';
import type { OrderStatus } from './order-status';
import { aesEncrypt, formatPublicKey, generateAESKey, rsaEncrypt } from './crypto';

export type OrderNumbers = { transactionNo: string; varnelOrderNo: string };

/** An order of a merchant, paid out of the user's QEL. */
export type QelPayOrder = {
  /** A letter of `OrderStatusCodeMap`. */
  orderStatus: string;
  /** The same as the app counts it, added when the answer comes; none for a letter that it does not know. */
  status?: OrderStatus;
  merchantName: string;
  productName?: string;
  /** QEL. */
  amount: number;
  /** It may be paid without the password. */
  freePassword?: boolean;
  /** The user holds too little. */
  isReCharge?: boolean;
};

/** These calls go to another service of the platform. */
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
  /** As typed; empty for a payment without it. */
  payPassword: string;
  /** Empty without a position. */
  longitude: string;
  latitude: string;
  isVirtual: boolean;
  device: string;
  userId: string;
};

/** The password travels under a key of its own, which only the platform can unwrap. */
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
