import { Keyboard } from 'react-native';
import { OverlaySlot } from '@/core/overlays/slot';
import type { ApiResponse, RequestFailure } from '@/core/request/result';

/** A merchant order to pay, and who wants to know how that ends. */
export type PaymentOptions = {
  transactionNo: string;
  varnelOrderNo: string;
  /** Gets the whole answer that says so. */
  onSuccess?: (answer: ApiResponse) => void;
  /**
   * Gets the answer that says so, or the failure of a query. Also called if the user leaves before it is known
   * whether the order was paid.
   */
  onFailed?: (answer: ApiResponse | RequestFailure) => void;
  /** The user has left the cashier, and the order is certainly not paid. */
  onClose?: () => void;
};

type PaymentFunctions = { show(options: PaymentOptions): void; hide(): void };

export class PaymentManager extends OverlaySlot<PaymentFunctions> {
  /** Opens the cashier; an order that is open there gives way without a word to its caller. */
  pay(options: PaymentOptions) {
    Keyboard.dismiss();
    this.current?.show(options);
  }

  hide() {
    Keyboard.dismiss();
    this.current?.hide();
  }
}

/** The cashier, which anything may open. */
export const Payment = new PaymentManager('PaymentModalContainer');
