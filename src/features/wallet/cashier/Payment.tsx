import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { PaymentPages } from './PaymentPages';

/** The cashier as a page, for an order whose code was scanned. */
export function Payment() {
  const { goBack } = useStack();
  const { transactionNo = '', varnelOrderNo = '' } = useRouteParams<'Payment'>() ?? {};
  return (
    <PaymentPages transactionNo={transactionNo} varnelOrderNo={varnelOrderNo} onAbandon={goBack} />
  );
}
