import { useEffect, useState } from 'react';
import { Toast, type ToastHandle, type ToastKind } from './toast';

const DURATION_S = 1.2;

const messageToast =
  (kind: ToastKind) =>
  (message: string, duration = DURATION_S) => {
    Toast.show({ kind, message, duration });
  };

const ToastSuccess = messageToast('success');
const ToastFail = messageToast('fail');
/** For invalid input and other warnings. */
const ToastOffline = messageToast('offline');

/** Loading toast of a screen, which closes on unmount and can't be opened after it. */
const createLoadingToast = () => {
  let handle: ToastHandle | undefined;
  let closed = false;

  const hideLoading = () => {
    if (handle !== undefined) Toast.remove(handle);
    handle = undefined;
  };
  const showLoading = (message: string) => {
    hideLoading();
    if (!closed) handle = Toast.show({ kind: 'loading', message, duration: 0 });
  };
  const followScreen = () => {
    closed = false;
    return () => {
      closed = true;
      hideLoading();
    };
  };
  return { showLoading, hideLoading, followScreen };
};

/** Functions to show toasts. `showLoading` also blocks touches until `hideLoading` is called or the screen unmounts. */
export function useToast() {
  const [{ showLoading, hideLoading, followScreen }] = useState(createLoadingToast);
  useEffect(followScreen, [followScreen]);
  return { Toast, ToastSuccess, ToastFail, ToastOffline, showLoading, hideLoading };
}
