import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { PaymentPages } from './PaymentPages';

/** Cashier page for an order from a scanned QR code. */
export function Payment() {
  const { goBack } = useStack();
  const { transactionNo = '', varnelOrderNo = '' } = useRouteParams<'Payment'>() ?? {};
  return (
    <PaymentPages transactionNo={transactionNo} varnelOrderNo={varnelOrderNo} onAbandon={goBack} />
  );
}
