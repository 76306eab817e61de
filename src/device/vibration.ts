import { Vibration } from 'react-native';

/** Once, for so many milliseconds where the phone lets an app choose. */
export const vibrate = (duration = 100) => Vibration.vibrate(duration);
