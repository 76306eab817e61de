import * as Sharing from 'expo-sharing';
import { Share as SystemShare } from 'react-native';
import type { Share } from './types/interaction';

export const share: Share = {
  text: async (message, title) => {
    await SystemShare.share({ message, title });
  },
  file: (uri, mimeType) => Sharing.shareAsync(uri, { mimeType }),
};
