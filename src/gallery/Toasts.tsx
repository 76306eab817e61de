/*
 * Raises toasts from buttons, mostly through the functions of useToast and once through Toast.show
 * with its own kind and duration. Forgetful is mounted only while open is true. Its timer turns
 * the flag off, and nothing turns it on again, so that button is gone until the whole screen is
 * mounted anew.
 */
import { useState } from 'react';
import { useToast } from '@/core/overlays/use-toast';
import { Choice } from './Choice';

const LONG = '网络异常，请稍后重试。The connection was lost while your order was being confirmed.';

/** Screen that shows a loading toast and closes without hiding it. */
function Forgetful({ onClose }: { onClose: () => void }) {
  const { showLoading } = useToast();
  return (
    <Choice
      name="Load, then close the screen after a second"
      onPress={() => {
        showLoading('加载中...');
        setTimeout(onClose, 1000);
      }}
    />
  );
}

export function Toasts() {
  const { ToastSuccess, ToastFail, ToastOffline, showLoading, hideLoading, Toast } = useToast();
  const [open, setOpen] = useState(true);
  return (
    <>
      <Choice name="Success" onPress={() => ToastSuccess('流转成功')} />
      <Choice name="Fail" onPress={() => ToastFail('Wrong password')} />
      <Choice name="Warning" onPress={() => ToastOffline('请输入手机号')} />
      <Choice name="Long" onPress={() => ToastFail(LONG, 4)} />
      <Choice
        name="Plain"
        onPress={() => Toast.show({ kind: 'info', message: '已复制', duration: 1.2 })}
      />
      <Choice
        name="Load for two seconds"
        onPress={() => {
          // The loading toast is hidden by the timer alone; a second press within the 2 seconds
          // does not delay the first timer.
          showLoading('正在提交...');
          setTimeout(hideLoading, 2000);
        }}
      />
      {open && <Forgetful onClose={() => setOpen(false)} />}
    </>
  );
}
