import { AppState } from 'react-native';
import type { Unsubscribe } from './types';

/** False while another app, or a dialog of the system, has the screen. */
export const isForeground = (): boolean => AppState.currentState === 'active';

/** Tells when the app comes to the foreground (true) or leaves it (false). */
export const subscribeForeground = (listener: (foreground: boolean) => void): Unsubscribe => {
  const subscription = AppState.addEventListener('change', state => listener(state === 'active'));
  return () => subscription.remove();
};
