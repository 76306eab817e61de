import { pause } from '@/core/pause';
import { isForeground } from '@/device/app-state';
import { network } from '@/device/network';

const NETWORK_TIMEOUT_MS = 5000;
/** The connection must still exist after this time. */
const STABLE_MS = 800;
const POLL_INTERVAL_MS = 250;

const isReady = async () => isForeground() && (await network.current()).isConnected;

/**
 * Waits for a stable connection with the app in the foreground, which may take a moment after a return from
 * another app. Resolves to false on a timeout.
 */
export const waitForNetworkReady = async () => {
  const deadline = Date.now() + NETWORK_TIMEOUT_MS;
  while (Date.now() < deadline) {
    if (await isReady()) {
      await pause(STABLE_MS);
      if (await isReady()) return true;
    }
    await pause(POLL_INTERVAL_MS);
  }
  return false;
};
