import { OverlaySlot } from './slot';

export type ToastKind = 'info' | 'success' | 'fail' | 'offline' | 'loading';

export type ToastOptions = {
  kind: ToastKind;
  message: string;
  /** Seconds; 0 stays until it is removed. */
  duration: number;
  /** In the middle of the screen; other messages come down from its upper edge. */
  centred?: boolean;
};

export type ToastHandle = number;

type ToastFunctions = {
  show(options: ToastOptions): ToastHandle;
  remove(handle: ToastHandle): void;
};

class ToastManager extends OverlaySlot<ToastFunctions> {
  show(options: ToastOptions): ToastHandle | undefined {
    return this.current?.show(options);
  }

  remove(handle: ToastHandle) {
    this.current?.remove(handle);
  }
}

/** Short messages above everything else. Screens use `useToast`. */
export const Toast = new ToastManager('ToastContainer');
