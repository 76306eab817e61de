import { visitOtherApp } from './other-app.web';
import type { Alipay } from './types';

const OUTCOMES = {
  '9000': 'Pay',
  '6001': 'Cancel',
  '4000': 'Fail',
  '8000': 'Come back before the outcome is known',
};

/** The order text of the local platform leads to the page that a payment reports to. */
export const alipay: Alipay = {
  useSandbox: () => {},
  pay: async orderText => {
    const status = await visitOtherApp('alipay', 'Alipay', OUTCOMES);
    const notify = new URLSearchParams(orderText).get('notify_url');
    if (status === '9000' && notify) await fetch(notify, { method: 'POST', body: orderText });
    return status === 'silent' ? '6001' : status;
  },
};
