import { createKnown } from '@/core/stores/known';
import { DONE, PENDING, type MessageRecord } from '../api';

const paid = createKnown<true>();

/** Call it once the payment that a message asks for has succeeded. */
export const markPaid = (id: string) => paid.change(id, true);

/** Message with its latest status: the server may still list a paid one as pending. */
export const useMessageNow = <Shown extends MessageRecord>(message: Shown): Shown =>
  paid.useFacts(message.id) && message.businessStatus === PENDING
    ? { ...message, businessStatus: DONE }
    : message;
