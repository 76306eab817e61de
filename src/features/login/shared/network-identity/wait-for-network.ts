import { pause } from '@/core/pause';
import { isForeground } from '@/device/app-state';
import { network } from '@/device/network';

/** Milliseconds: the whole wait, the time a connection must hold, and the pause between two attempts. */
const NETWORK_TIMEOUT_MS = 5000;
const STABLE_MS = 800;
const POLL_INTERVAL_MS = 250;

const isReady = async () => isForeground() && (await network.current()).isConnected;

/**
 * After a visit to another app the connection often needs a moment. True once it has held with the app in
 * the foreground, false when the wait was in vain.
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
