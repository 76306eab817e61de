import net from 'node:net';
import { Problem } from './problem';

/** Where the app's local environment expects its platform. */
export const PLATFORM_PORT = Number(process.env.PORT ?? 9999);

export const needPort = (port: number) =>
  new Promise<void>((resolve, reject) => {
    const probe = net.createServer();
    probe.once('error', () =>
      reject(
        new Problem(`Port ${port} is taken: stop what runs there (perhaps this app already does).`),
      ),
    );
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve()));
  });
