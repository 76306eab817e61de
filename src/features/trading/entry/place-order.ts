import { inQel, toPlainDecimal } from '@/core/formats/numbers';
import { generateUUID } from '@/core/formats/uuid';
import { makeOnce } from '@/core/request/make-once';
import { mayHaveSucceeded } from '@/core/request/result';
import { createOrder, type OrderTerms } from '../api';
import { ordersChanged } from '../shared/order-version';

/** "2 × 12 QEL" for a limit order, otherwise the quantity or the total. */
const termsOf = ({ quantity, amount, price }: OrderTerms) => {
  if (quantity === undefined) return inQel(amount);
  const figure = toPlainDecimal(quantity);
  return price === undefined ? figure : `${figure} × ${inQel(price)}`;
};

export const placeOrder = async (order: OrderTerms, action: string, isWanted: () => boolean) => {
  const outcome = await makeOnce({
    kind: 'order',
    summary: [action, termsOf(order)],
    isWanted,
    send: quiet => createOrder({ ...order, uniqueRequestId: generateUUID() }, quiet),
  });
  const [failure] = outcome;
  if (!failure || mayHaveSucceeded(failure)) ordersChanged();
  return outcome;
};
