import { log } from '@/core/log';
import { pause } from '@/core/pause';
import { store } from '@/device/store';

/** The store needs a moment after connecting before it responds. */
const STARTUP_MS = 500;

let connection: Promise<boolean> | undefined;

/** Connects to the App Store once. Concurrent calls share an attempt; a failed one can be repeated. */
export const connect = () =>
  (connection ??= store.connect().then(
    async connected => {
      if (connected) await pause(STARTUP_MS);
      else connection = undefined;
      return connected;
    },
    problem => {
      log('Connecting to the store failed', problem);
      connection = undefined;
      return false;
    },
  ));
