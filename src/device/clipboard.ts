import * as ExpoClipboard from 'expo-clipboard';
import type { Clipboard } from './types/interaction';

export const clipboard: Clipboard = {
  copy: async text => {
    await ExpoClipboard.setStringAsync(text);
  },
  read: () => ExpoClipboard.getStringAsync(),
};
