import { AppState } from 'react-native';
import type { Unsubscribe } from './types/system';

/** False while another app or a system dialog covers this one. */
export const isForeground = (): boolean => AppState.currentState === 'active';

/** Notifies when the app enters (true) or leaves (false) the foreground. */
export const subscribeForeground = (listener: (foreground: boolean) => void): Unsubscribe => {
  const subscription = AppState.addEventListener('change', state => listener(state === 'active'));
  return () => subscription.remove();
};
