import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, MiddlewareHandler } from 'hono';

export type ReceivedRequest = {
  /** The platform's clock. */
  time: string;
  method: string;
  /** As the app names it: without "/apiv2" and "/admin". */
  path: string;
  query: Record<string, string>;
  /** Names in lower case. */
  headers: Record<string, string>;
  /** Parsed if it was JSON; bytes are left out. */
  body: unknown;
  /** Of the answer, once there is one. */
  status?: number;
};

/** What happens to a coming request instead of, or beside, the usual answer. */
export type Plan = {
  /** Milliseconds until the answer leaves. */
  delay?: number;
  /** The answer waits for `release`. */
  hold?: boolean;
  /** HTTP status of a made-up answer. */
  status?: number;
  /** Business code of a made-up envelope, with its `msg` and `data`. */
  code?: number;
  msg?: string;
  data?: unknown;
  /** A made-up body without an envelope. */
  body?: unknown;
  /** The connection breaks: before the request is handled, or before its answer leaves. */
  drop?: 'request' | 'answer';
  /** How many requests it concerns; 1 by default. */
  times?: number;
};

const plainPath = (path: string) => path.replace(/^(\/apiv2)?(\/admin)?(?=\/)/, '');

/** "/mobile/*" stands for every path that begins so. */
export const isPath = (pattern: string, path: string) => {
  const plain = plainPath(pattern);
  return plain.endsWith('*') ? path.startsWith(plain.slice(0, -1)) : path === plain;
};

const MADE_UP = ['status', 'code', 'msg', 'data', 'body'] as const;

const makeUp = (plan: Plan) => {
  if (!MADE_UP.some(field => field in plan)) return undefined;
  const { status = 200, code = status, msg = '', data = null } = plan;
  const body = 'body' in plan ? plan.body : { code, msg, data };
  return typeof body === 'string'
    ? new Response(body, { status })
    : Response.json(body, { status });
};

const readBody = async ({ req }: Context): Promise<unknown> => {
  const type = req.header('Content-Type') ?? '';
  if (!/json|text|urlencoded/.test(type)) return undefined;
  const text = await req.text();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const connectionOf = (context: Context) =>
  (context.env as Partial<HttpBindings> | undefined)?.incoming?.socket;

const breakConnection = (context: Context) => {
  connectionOf(context)?.destroy();
  return RESPONSE_ALREADY_SENT;
};

type Planned = {
  path: string;
  plan: Plan;
  left: number;
  released: Promise<void>;
  release: () => void;
};

/** What was received, and what is planned for requests to come. */
export class Traffic {
  readonly received: ReceivedRequest[] = [];
  private readonly planned: Planned[] = [];

  plan(path: string, plan: Plan) {
    let release = () => {};
    const released = new Promise<void>(resolve => (release = resolve));
    this.planned.push({ path, plan, left: plan.times ?? 1, released, release });
  }

  release(path: string) {
    this.planned
      .filter(planned => isPath(path, planned.path) || isPath(planned.path, path))
      .forEach(({ release }) => release());
  }

  private take(path: string) {
    const next = this.planned.find(({ path: pattern, left }) => left > 0 && isPath(pattern, path));
    if (next) next.left -= 1;
    return next;
  }

  watch(writeTime: () => string): MiddlewareHandler {
    return async (context, next) => {
      // what the controls do in somebody's name is no traffic of the app
      if (!connectionOf(context)) return next();
      const { req } = context;
      const path = plainPath(req.path);
      const received: ReceivedRequest = {
        time: writeTime(),
        method: req.method,
        path,
        query: req.query(),
        headers: req.header(),
        body: await readBody(context),
      };
      this.received.push(received);

      const { plan = {}, released } = this.take(path) ?? {};
      if (plan.drop === 'request') return breakConnection(context);
      const madeUp = makeUp(plan);
      if (madeUp) context.res = madeUp;
      else await next();
      if (plan.delay) await new Promise(resolve => setTimeout(resolve, plan.delay));
      if (plan.hold) await released;
      if (plan.drop === 'answer') return breakConnection(context);
      received.status = context.res.status;
    };
  }
}
