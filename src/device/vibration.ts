import { Vibration } from 'react-native';

/** Vibrates once. iOS ignores the duration, which is in milliseconds. */
export const vibrate = (durationMs = 100) => Vibration.vibrate(durationMs);
