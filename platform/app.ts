import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type Context } from 'hono';
import { cors } from 'hono/cors';
import { getPath } from 'hono/utils/url';
import { createControl } from './control/control';
import { createAutoReply } from './control/auto-reply';
import { serveControl } from './control/routes';
import { ANALYTICS_PATH } from './control/traffic';
import { createApi } from './http/api';
import { Traffic } from './http/traffic';
import type { Topic } from './base/topic';
import { TOPICS } from './topics';
import { createWorld } from './world';

/** Allows CORS requests from the app's development server, which uses another port. */
const allowLocalhost = (origin: string) =>
  /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin) ? origin : null;

/**
 * HTML pages refer to the scripts of their build, so they must not be cached. The scripts have
 * hashed names and never change.
 */
const setCacheHeaders = (path: string, context: Context) => {
  if (path.endsWith('.html')) context.header('Cache-Control', 'no-cache');
  if (path.includes('/_expo/static/'))
    context.header('Cache-Control', 'max-age=31536000, immutable');
};

export type AppOptions = {
  /** Folder of the built browser app, which is then served too. */
  web?: string;
  /** Address of the app's development server, to which "/" then redirects. */
  devServer?: string;
  /** Simulates replies of the other party. Tests leave this off and control them themselves. */
  autoReply?: boolean;
};

/** `address` is the platform's own base URL. */
export const createApp = (address: string, { web, devServer, autoReply }: AppOptions) => {
  // some environments of the app prefix every path with "/apiv2"
  const app = new Hono({ getPath: request => getPath(request).replace(/^\/apiv2(?=\/)/, '') });
  const world = createWorld(address);
  const traffic = new Traffic();
  const control = createControl(world, traffic, (path, request) => app.request(path, request));

  app.use(cors({ origin: allowLocalhost, exposeHeaders: ['ETag', 'Date'] }));
  app.use(async (context, next) => {
    await next();
    context.header('Date', new Date(world.clock.now()).toUTCString());
  });
  serveControl(app, world, control, Boolean(web));
  if (web) app.use(serveStatic({ root: web, onFound: setCacheHeaders }));
  if (devServer) {
    app.get('/', context => {
      const settings = new URLSearchParams({ ...context.req.query(), server: address });
      return context.redirect(`${devServer}/?${settings}`);
    });
  }
  app.use(traffic.watch(() => world.clock.write()));
  app.post(ANALYTICS_PATH, context => context.json({ status: 1 }));

  const scheduleReplies = autoReply ? createAutoReply(world, control) : undefined;
  app.use(async (_, next) => {
    world.due.run();
    await next();
    scheduleReplies?.();
  });
  const api = createApi(app, world);
  const topics: readonly Topic[] = TOPICS;
  topics.forEach(({ serve, routes }) => {
    serve?.(app, world);
    routes?.(api);
  });

  if (web) {
    const index = serveStatic({ root: web, path: 'index.html', onFound: setCacheHeaders });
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
    return context.json({ code: 404, msg: `No endpoint for ${method} ${path}`, data: null }, 404);
  });
  return { app, control };
};
