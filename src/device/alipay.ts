import { requireOptionalNativeModule } from 'expo';
import type { Alipay } from './types/payments';

/** Android only. Source: modules/alipay */
const native = requireOptionalNativeModule<{
  useSandbox(isSandbox: boolean): void;
  pay(orderText: string): Promise<string>;
}>('Alipay');

export const alipay: Alipay = {
  useSandbox: isSandbox => native?.useSandbox(isSandbox),
  pay: async orderText => {
    if (!native) throw new Error('This phone cannot pay with Alipay');
    return native.pay(orderText);
  },
};
