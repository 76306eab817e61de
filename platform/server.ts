import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { createApp } from './app';
import type { Control } from './control/control';

export type Platform = {
  address: string;
  control: Control;
  close: () => Promise<void>;
};

type PlatformOptions = {
  /** 0 picks a free port. */
  port: number;
  /** Folder of the built browser app, which is then served too. */
  web?: string;
  /** Simulates replies of the other party. Tests leave this off and control them themselves. */
  autoReply?: boolean;
};

const LOOPBACK = '127.0.0.1';

/** Starts a platform with its own data. It is only reachable from this machine. */
export const startPlatform = async ({ port, ...options }: PlatformOptions): Promise<Platform> => {
  const server = createAdaptorServer({ fetch: (request, env) => app.fetch(request, env) });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, LOOPBACK, resolve);
  });
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const { app, control } = createApp(address, options);

  const close = () =>
    new Promise<void>(resolve => {
      server.close(() => resolve());
      if ('closeAllConnections' in server) server.closeAllConnections();
    });
  return { address, control, close };
};
