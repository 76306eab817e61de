import type { StyleProp, ViewStyle } from 'react-native';
import { OverlaySlot } from './slot';

export type TotpShowOptions = {
  title?: string;
  /** Does the caller's work with the six digits; when it fails, the popup stays and shows why. */
  onConfirm: (code: string) => Promise<unknown>;
  /** The user gave up: `onConfirm` has not succeeded and will not run again. */
  onCancel?: () => void;
  errorText?: string;
  onErrorClear?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

type TotpFunctions = {
  show(options: TotpShowOptions): void;
  dismiss(): void;
  cancelAll(): void;
};

export class TotpManager extends OverlaySlot<TotpFunctions> {
  /** A call made while the popup serves another caller waits for its turn. */
  show(options: TotpShowOptions) {
    this.current?.show(options);
  }

  /** Takes the popup away without calling `onCancel`. */
  dismiss() {
    this.current?.dismiss();
  }

  /** Ends everybody who waits for a code, because the login that asked has ended. */
  cancelAll() {
    this.current?.cancelAll();
  }
}

export const Totp = new TotpManager('TotpPopupContainer');
