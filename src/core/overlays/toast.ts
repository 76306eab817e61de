import { OverlaySlot } from './slot';

export type ToastKind = 'info' | 'success' | 'fail' | 'offline' | 'loading';

export type ToastOptions = {
  kind: ToastKind;
  message: string;
  /** In seconds; 0 shows the toast until it is removed. */
  duration: number;
  /** Shows the toast in the centre of the screen instead of at the top. */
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

/** Short messages above everything else. In components, use `useToast` instead. */
export const Toast = new ToastManager('ToastContainer');
