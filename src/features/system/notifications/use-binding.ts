import { useEffect, useEffectEvent, useState } from 'react';
import { useToast } from '@/core/overlays/use-toast';
import { subscribeForeground } from '@/device/app-state';
import {
  wechatServiceAccountQrcode,
  wechatServiceAccountQrcodeStatus,
  type ServiceAccountCode,
} from '../api';

const POLL_MS = 5000;

/** Final states of a code. */
const FINAL: readonly unknown[] = ['SUCCESS', 'ALREADY_BOUND', 'EXPIRED'];

/** Binds a WeChat account with a QR code, and polls until it has been scanned. */
export function useBinding() {
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [code, setCode] = useState<ServiceAccountCode>();
  const sceneId = code?.sceneId;

  const createCode = async (waiting = '请稍后...') => {
    showLoading(waiting);
    const [, fresh] = await wechatServiceAccountQrcode();
    hideLoading();
    return fresh;
  };

  const close = () => setCode(undefined);

  const handleFinalState = useEffectEvent(async (state: string | null, isShown: () => boolean) => {
    if (state === 'SUCCESS') {
      close();
      ToastSuccess('绑定成功');
    } else if (state === 'ALREADY_BOUND') {
      close();
      ToastFail('该微信已绑定其他账号，无法绑定');
    } else if (state === 'EXPIRED') {
      const fresh = await createCode('二维码已过期，正在刷新...');
      if (fresh && isShown()) setCode(fresh);
    }
  });

  useEffect(() => {
    if (!sceneId) return undefined;
    let shown = true;
    let handling = false;
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = () => clearInterval(timer);
    const isShown = () => shown;
    const check = async () => {
      const [error, state] = await wechatServiceAccountQrcodeStatus(sceneId);
      // slow responses may report the same final state twice; a second renewal would invalidate the first
      // new code
      if (error || !shown || handling || !FINAL.includes(state)) return;
      handling = true;
      stop();
      await handleFinalState(state, isShown);
      handling = false;
    };
    const start = () => {
      stop();
      timer = setInterval(check, POLL_MS);
      void check();
    };
    start();
    const unsubscribe = subscribeForeground(foreground => {
      if (foreground) start();
    });
    return () => {
      shown = false;
      stop();
      unsubscribe();
    };
  }, [sceneId]);

  return {
    code,
    start: async () => {
      const fresh = await createCode();
      if (fresh) setCode(fresh);
    },
    stop: close,
  };
}
