import net from 'node:net';
import { startPlatform } from '../platform/server';
import { Problem } from './problem';
import { buildWeb } from './web-build';

/** The port at which the app's local environment expects its platform. */
const PORT = Number(process.env.PORT ?? 9999);

const portIsFree = () =>
  new Promise<boolean>(resolve => {
    const probe = net.createServer();
    probe.once('error', () => resolve(false));
    probe.listen(PORT, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

/** Builds the browser app if needed, and serves it with the local platform behind it. */
export default async function start() {
  if (!(await portIsFree())) {
    throw new Problem(
      `Port ${PORT} is taken. Stop what runs there, or choose another: PORT=9998 npm start`,
    );
  }
  const platform = await startPlatform({ port: PORT, web: await buildWeb() });
  console.log(`The app runs at ${platform.address} (Ctrl-C ends it).`);
}
