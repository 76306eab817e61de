import * as Updates from 'expo-updates';
import type { HotUpdateClient } from './types/system';

/** Undefined in builds without an update server. */
export const hotUpdateClient: HotUpdateClient | undefined = Updates.isEnabled
  ? {
      isAvailable: async () => {
        const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
        return isAvailable || isRollBackToEmbedded;
      },
      apply: async isWanted => {
        const { isNew, isRollBackToEmbedded } = await Updates.fetchUpdateAsync();
        if ((isNew || isRollBackToEmbedded) && isWanted()) await Updates.reloadAsync();
      },
    }
  : undefined;
