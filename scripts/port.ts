import net from 'node:net';
import { Problem } from './problem';

/** Where the app's local environment expects its platform. */
export const PLATFORM_PORT = Number(process.env.PORT ?? 9999);

/** Where `npm run dev` serves the app itself. */
export const APP_PORT = PLATFORM_PORT + 1;

/** Makes sure that nobody answers there yet, by whichever address "localhost" stands for. */
export const needPort = (port: number) =>
  new Promise<void>((resolve, reject) => {
    const probe = net.connect({ port, host: 'localhost' });
    probe.once('error', () => resolve());
    probe.once('connect', () => {
      probe.destroy();
      reject(
        new Problem(
          `Port ${port} is taken: stop what runs there (perhaps this app), or put PORT=9100 before the command.`,
        ),
      );
    });
  });
