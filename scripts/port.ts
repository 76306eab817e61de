import net from 'node:net';
import { Problem } from './problem';

/** Port at which the app's local environment expects the platform. */
export const PLATFORM_PORT = Number(process.env.PORT ?? 9999);

/** This machine's address in its network gives phones there access to the platform. */
export const PLATFORM_HOST = process.env.PLATFORM_HOST ?? 'localhost';

/** Address of the platform, which also opens the app. */
export const ADDRESS = `http://${PLATFORM_HOST}:${PLATFORM_PORT}`;

/** Port of the app's development server (`npm run dev`). */
export const APP_PORT = PLATFORM_PORT + 1;

/** Throws if the port is in use, on IPv4 or IPv6. */
export const ensurePortFree = (port: number) =>
  new Promise<void>((resolve, reject) => {
    const probe = net.connect({ port, host: 'localhost' });
    probe.once('error', () => resolve());
    probe.once('connect', () => {
      probe.destroy();
      reject(
        new Problem(
          `Port ${port} is in use: stop the program there (perhaps this app), or set another one with PORT=9100.`,
        ),
      );
    });
  });
