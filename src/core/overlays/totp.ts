import type { StyleProp, ViewStyle } from 'react-native';
import { OverlaySlot } from './slot';

export type TotpShowOptions = {
  title?: string;
  /** Does the caller's work with the six digits; when it fails, the popup stays and shows why. */
  onConfirm: (code: string) => Promise<unknown>;
  onCancel?: () => void;
  errorText?: string;
  onErrorClear?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

type TotpFunctions = { show(options: TotpShowOptions): void; dismiss(): void };

export class TotpManager extends OverlaySlot<TotpFunctions> {
  show(options: TotpShowOptions) {
    this.current?.show(options);
  }

  dismiss() {
    this.current?.dismiss();
  }
}

export const Totp = new TotpManager('TotpPopupContainer');
