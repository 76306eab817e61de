import { createKnown } from '@/core/stores/known';
import { DONE, PENDING, type MessageRecord } from '../api';

const paid = createKnown<true>();

/** Call it once the payment that a message asks for has succeeded. */
export const markPaid = (id: string) => paid.change(id, true);

/** Message that doesn't ask for a payment again, as the server may update its status late. */
export const useWithPayment = (message: MessageRecord): MessageRecord =>
  paid.useFacts(message.id) && message.businessStatus === PENDING
    ? { ...message, businessStatus: DONE }
    : message;
