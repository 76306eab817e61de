import { useEffect, useState } from 'react';
import { subscribeForeground } from '@/device/app-state';

/** Countdown to a deadline, which stays accurate even if timers are paused while the app is in the background. */
const createCountdown = (show: (seconds: number) => void) => {
  let deadline = 0;
  let timer: ReturnType<typeof setInterval> | undefined;
  let closed = false;

  const stop = () => {
    clearInterval(timer);
    deadline = 0;
  };
  const tick = () => {
    if (!deadline) return;
    const seconds = Math.max(0, Math.ceil((deadline - Date.now()) / 1000));
    show(seconds);
    if (seconds === 0) stop();
  };
  const setCountdown = (seconds: number) => {
    stop();
    if (closed) return;
    show(Math.max(0, seconds));
    if (seconds <= 0) return;
    deadline = Date.now() + seconds * 1000;
    timer = setInterval(tick, 1000);
  };
  const followScreen = () => {
    closed = false;
    const unsubscribe = subscribeForeground(foreground => {
      if (foreground) tick();
    });
    return () => {
      closed = true;
      unsubscribe();
      stop();
    };
  };
  return { setCountdown, followScreen };
};

/** Countdown in whole seconds, for example until a verification code can be sent again. */
export function useCountdown() {
  const [countdown, show] = useState(0);
  const [{ setCountdown, followScreen }] = useState(() => createCountdown(show));
  useEffect(followScreen, [followScreen]);
  return { countdown, setCountdown };
}
