import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { createApp, type AppOptions } from './app';
import type { Control } from './control/control';

export type Platform = {
  address: string;
  control: Control;
  close: () => Promise<void>;
};

type PlatformOptions = AppOptions & {
  /** 0 picks a free port. */
  port: number;
  /** Address of this machine in its network, for phones there. By default, only this machine has access. */
  host?: string;
};

/** Starts a platform with its own data. */
export const startPlatform = async ({
  port,
  host = 'localhost',
  ...options
}: PlatformOptions): Promise<Platform> => {
  const server = createAdaptorServer({ fetch: (request, env) => app.fetch(request, env) });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host === 'localhost' ? '127.0.0.1' : host, resolve);
  });
  const address = `http://${host}:${(server.address() as AddressInfo).port}`;
  const { app, control } = createApp(address, options);

  const close = () =>
    new Promise<void>(resolve => {
      server.close(() => resolve());
      if ('closeAllConnections' in server) server.closeAllConnections();
    });
  return { address, control, close };
};
