import { Keyboard } from 'react-native';
import { OverlaySlot } from '@/core/overlays/slot';
import type { ApiResponse, RequestFailure } from '@/core/request/result';

/** Merchant order to pay, with callbacks for its outcome. */
export type PaymentOptions = {
  transactionNo: string;
  varnelOrderNo: string;
  /** Receives the response with the paid order. */
  onSuccess?: (answer: ApiResponse) => void;
  /**
   * Receives the response with the failed order, or the error of a query. Also called if the user leaves the
   * cashier before the outcome of a payment is known.
   */
  onFailed?: (answer: ApiResponse | RequestFailure) => void;
  /** Called when the user leaves the cashier and the order is certainly not paid. */
  onClose?: () => void;
};

type PaymentFunctions = { show(options: PaymentOptions): void; hide(): void };

export class PaymentManager extends OverlaySlot<PaymentFunctions> {
  /** Opens the cashier. An order already open there is replaced, without calling its callbacks. */
  pay(options: PaymentOptions) {
    Keyboard.dismiss();
    this.current?.show(options);
  }

  hide() {
    Keyboard.dismiss();
    this.current?.hide();
  }
}

/** The cashier overlay, which can be opened from anywhere. */
export const Payment = new PaymentManager('PaymentModalContainer');
