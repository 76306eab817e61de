import { MessageBoxManager } from '@/core/overlays/message-box';

/** Message box of the cashier. Its texts are not translated. */
export const PaymentMessageBox = new MessageBoxManager(value => value);
