import type { StyleProp, ViewStyle } from 'react-native';
import { OverlaySlot } from './slot';

export type TotpShowOptions = {
  title?: string;
  /** Called with the six digits. If it rejects, the popup stays open and shows the error. */
  onConfirm: (code: string) => Promise<unknown>;
  /** Called if the user closes the popup and `onConfirm` has not succeeded. */
  onCancel?: () => void;
  errorText?: string;
  onErrorClear?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

type TotpFunctions = {
  show(options: TotpShowOptions): void;
  dismiss(): void;
};

export class TotpManager extends OverlaySlot<TotpFunctions> {
  /** Shows the popup, or queues the call if it is already open. */
  show(options: TotpShowOptions) {
    this.current?.show(options);
  }

  /** Closes the popup without calling `onCancel`. */
  dismiss() {
    this.current?.dismiss();
  }
}

export const Totp = new TotpManager('TotpPopupContainer');
