import { useEffect, useState } from 'react';
import { Toast, type ToastHandle, type ToastKind } from './toast';

const SECONDS = 1.2;

const messageToast =
  (kind: ToastKind) =>
  (message: string, duration = SECONDS) => {
    Toast.show({ kind, message, duration });
  };

const ToastSuccess = messageToast('success');
const ToastFail = messageToast('fail');
/** For failed validations and other warnings. */
const ToastOffline = messageToast('offline');

/** The one loading toast of a screen. After the screen has closed, none opens any more. */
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

/**
 * Short messages, and a loading toast that takes the touches of the screen until `hideLoading`, or until
 * the screen closes.
 */
export function useToast() {
  const [{ showLoading, hideLoading, followScreen }] = useState(createLoadingToast);
  useEffect(followScreen, [followScreen]);
  return { Toast, ToastSuccess, ToastFail, ToastOffline, showLoading, hideLoading };
}
