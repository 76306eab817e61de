import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type Context } from 'hono';
import { cors } from 'hono/cors';
import { getPath } from 'hono/utils/url';
import { createControl } from './control/control';
import { createFriend } from './control/friend';
import { serveControl } from './control/routes';
import { ANALYTICS_PATH } from './control/traffic';
import { createApi } from './http/api';
import { Traffic } from './http/traffic';
import type { Topic } from './base/topic';
import { TOPICS } from './topics';
import { createWorld } from './world';

/** The development server of the app stands at another port. */
const ofThisMachine = (origin: string) =>
  /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin) ? origin : null;

/** Pages name the scripts of their build, so a browser must not show an old one; a script never changes. */
const tellAge = (path: string, context: Context) => {
  if (path.endsWith('.html')) context.header('Cache-Control', 'no-cache');
  if (path.includes('/_expo/static/'))
    context.header('Cache-Control', 'max-age=31536000, immutable');
};

type AppOptions = {
  /** The folder of the built browser app. */
  web?: string;
  /** Somebody answers for the other party after a while. */
  friendly?: boolean;
};

/** `address`: where it is reached. */
export const createApp = (address: string, { web, friendly }: AppOptions) => {
  // some environments of the app put "/apiv2" before every path
  const app = new Hono({ getPath: request => getPath(request).replace(/^\/apiv2(?=\/)/, '') });
  const world = createWorld(address);
  const traffic = new Traffic();
  const control = createControl(world, traffic, (path, request) => app.request(path, request));

  app.use(cors({ origin: ofThisMachine, exposeHeaders: ['ETag', 'Date'] }));
  app.use(async (context, next) => {
    await next();
    context.header('Date', new Date(world.clock.now()).toUTCString());
  });
  serveControl(app, world, control, Boolean(web));
  if (web) app.use(serveStatic({ root: web, onFound: tellAge }));
  app.use(traffic.watch(() => world.clock.write()));
  app.post(ANALYTICS_PATH, context => context.json({ status: 1 }));

  const lookForTasks = friendly ? createFriend(world, control) : undefined;
  app.use(async (_, next) => {
    world.due.run();
    await next();
    lookForTasks?.();
  });
  const api = createApi(app, world);
  const topics: readonly Topic[] = TOPICS;
  topics.forEach(({ serve, routes }) => {
    serve?.(app, world);
    routes?.(api);
  });

  if (web) {
    const index = serveStatic({ root: web, path: 'index.html', onFound: tellAge });
    app.get('*', (context, next) =>
      context.req.header('Accept')?.includes('text/html') ? index(context, next) : next(),
    );
  }
  app.onError(error => {
    console.error(error);
    return Response.json({ code: 500, msg: String(error), data: null }, { status: 500 });
  });
  app.notFound(context => {
    const { method, path } = context.req;
    return context.json({ code: 404, msg: `Nothing answers ${method} ${path}`, data: null }, 404);
  });
  return { app, control };
};
