import { useEffect, useEffectEvent, useState } from 'react';
import { useToast } from '@/core/overlays/use-toast';
import { subscribeForeground } from '@/device/app-state';
import {
  wechatServiceAccountQrcode,
  wechatServiceAccountQrcodeStatus,
  type ServiceAccountCode,
} from '../api';

const POLL_MS = 5000;

/** With these answers a code has done its work. */
const FINAL: readonly unknown[] = ['SUCCESS', 'ALREADY_BOUND', 'EXPIRED'];

/** Binds a WeChat account by a code that the user scans, and asks until that has happened. */
export function useBinding() {
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [code, setCode] = useState<ServiceAccountCode>();
  const sceneId = code?.sceneId;

  const begin = async (waiting = '请稍后...') => {
    showLoading(waiting);
    const [, fresh] = await wechatServiceAccountQrcode();
    hideLoading();
    return fresh;
  };

  const end = () => setCode(undefined);

  const judge = useEffectEvent(async (state: string | null, isShown: () => boolean) => {
    if (state === 'SUCCESS') {
      end();
      ToastSuccess('绑定成功');
    } else if (state === 'ALREADY_BOUND') {
      end();
      ToastFail('该微信已绑定其他账号，无法绑定');
    } else if (state === 'EXPIRED') {
      const fresh = await begin('二维码已过期，正在刷新...');
      if (fresh && isShown()) setCode(fresh);
    }
  });

  useEffect(() => {
    if (!sceneId) return undefined;
    let shown = true;
    let judging = false;
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = () => clearInterval(timer);
    const isShown = () => shown;
    const check = async () => {
      const [error, state] = await wechatServiceAccountQrcodeStatus(sceneId);
      // on a slow line several checks bring the same end; a second renewal would void the first
      if (error || !shown || judging || !FINAL.includes(state)) return;
      judging = true;
      stop();
      await judge(state, isShown);
      judging = false;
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
    stop: end,
  };
}
