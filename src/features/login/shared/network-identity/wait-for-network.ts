import { isForeground } from '@/device/app-state';
import { network } from '@/device/network';

/** Milliseconds: the whole wait, the time a connection must hold, and the pause between two attempts. */
const PATIENCE = 5000;
const STEADY = 800;
const PAUSE = 250;

const pause = (duration: number) => new Promise(resolve => setTimeout(resolve, duration));

const isReady = async () => isForeground() && (await network.current()).isConnected;

/**
 * After a visit to another app the connection often needs a moment. True once it has held with the app in
 * the foreground, false when the wait was in vain.
 */
export const waitForNetworkReady = async () => {
  const deadline = Date.now() + PATIENCE;
  while (Date.now() < deadline) {
    if (await isReady()) {
      await pause(STEADY);
      if (await isReady()) return true;
    }
    await pause(PAUSE);
  }
  return false;
};
