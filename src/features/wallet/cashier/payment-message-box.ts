import { MessageBoxManager } from '@/core/overlays/message-box';

/** Asks the cashier's own question, in texts that are shown as they are. */
export const PaymentMessageBox = new MessageBoxManager(value => value);
