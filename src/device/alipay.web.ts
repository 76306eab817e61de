import { visitOtherApp } from './other-app.web';
import type { Alipay } from './types/payments';

const OUTCOMES = {
  '9000': 'Pay',
  '6001': 'Cancel',
  '4000': 'Fail',
  '8000': 'Return before the result is known',
};

/**
 * Simulated Alipay. A payment is reported to the `notify_url` in the order text, which the local
 * platform sets.
 */
export const alipay: Alipay = {
  useSandbox: () => {},
  pay: async orderText => {
    const status = await visitOtherApp('alipay', 'Alipay', OUTCOMES);
    const notify = new URLSearchParams(orderText).get('notify_url');
    if (status === '9000' && notify) await fetch(notify, { method: 'POST', body: orderText });
    return status === 'silent' ? '6001' : status;
  },
};
