import * as Updates from 'expo-updates';
import type { HotUpdateClient } from './types';

/** None in a build without an address of the update service. */
export const hotUpdateClient: HotUpdateClient | undefined = Updates.isEnabled
  ? {
      isAvailable: async () => {
        const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
        return isAvailable || isRollBackToEmbedded;
      },
      apply: async () => {
        const { isNew, isRollBackToEmbedded } = await Updates.fetchUpdateAsync();
        if (isNew || isRollBackToEmbedded) await Updates.reloadAsync();
      },
    }
  : undefined;
