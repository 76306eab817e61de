import { useEffect, useEffectEvent, useState } from 'react';
import { useToast } from '@/core/overlays/use-toast';
import { subscribeForeground } from '@/device/app-state';
import {
  wechatServiceAccountQrcode,
  wechatServiceAccountQrcodeStatus,
  type ServiceAccountCode,
} from '../api';

const POLL_MS = 5000;

/** Binds a WeChat account by a code that the user scans, and asks until that has happened. */
export function useBinding(onBound: () => void) {
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [code, setCode] = useState<ServiceAccountCode>();
  const sceneId = code?.sceneId;

  const begin = async (waiting = '请稍后...') => {
    showLoading(waiting);
    const [, fresh] = await wechatServiceAccountQrcode();
    hideLoading();
    return fresh;
  };

  const judge = useEffectEvent(async (state: string | null, isShown: () => boolean) => {
    if (state === 'SUCCESS') {
      setCode(undefined);
      ToastSuccess('绑定成功');
      onBound();
    } else if (state === 'ALREADY_BOUND') {
      setCode(undefined);
      ToastFail('该微信已绑定其他账号，无法绑定');
    } else if (state === 'EXPIRED') {
      const fresh = await begin('二维码已过期，正在刷新...');
      if (fresh && isShown()) setCode(fresh);
    }
  });

  useEffect(() => {
    if (!sceneId) return undefined;
    let shown = true;
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = () => clearInterval(timer);
    const isShown = () => shown;
    const check = async () => {
      const [error, state] = await wechatServiceAccountQrcodeStatus(sceneId);
      if (error || !shown) return;
      if (['SUCCESS', 'ALREADY_BOUND', 'EXPIRED'].includes(state ?? '')) stop();
      void judge(state, isShown);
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
      const fresh = await begin();
      if (fresh) setCode(fresh);
    },
    stop: () => setCode(undefined),
  };
}
