import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, MiddlewareHandler } from 'hono';

export type ReceivedRequest = {
  /** Time on the platform's clock. */
  time: string;
  method: string;
  /** Path without "/apiv2" and "/admin". */
  path: string;
  query: Record<string, string>;
  /** Header names are in lower case. */
  headers: Record<string, string>;
  /** Parsed JSON or text; undefined for binary data. */
  body: unknown;
  /** Status of the response, once it was sent. */
  status?: number;
};

/** Changes to the response of a request. */
export type Plan = {
  /** Delay of the response in milliseconds. */
  delay?: number;
  /** Keeps the response back until `release` is called. */
  hold?: boolean;
  /** HTTP status of a replaced response. */
  status?: number;
  /** Business code of a replaced response, with its `msg` and `data`. */
  code?: number;
  msg?: string;
  data?: unknown;
  /** Replaces the whole body. */
  body?: unknown;
  /** Breaks the connection before the request is handled, or before the response is sent. */
  drop?: 'request' | 'answer';
  /** Number of affected requests; 1 by default. */
  times?: number;
};

const plainPath = (path: string) => path.replace(/^(\/apiv2)?(\/admin)?(?=\/)/, '');

/** "/mobile/*" matches every path with that prefix. */
export const isPath = (pattern: string, path: string) => {
  const plain = plainPath(pattern);
  return plain.endsWith('*') ? path.startsWith(plain.slice(0, -1)) : path === plain;
};

const REPLACEMENT_FIELDS = ['status', 'code', 'msg', 'data', 'body'] as const;

const createReplacement = (plan: Plan) => {
  if (!REPLACEMENT_FIELDS.some(field => field in plan)) return undefined;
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

/** Records all requests, and applies planned changes to their responses. */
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

  private nextPlan(path: string) {
    const next = this.planned.find(({ path: pattern, left }) => left > 0 && isPath(pattern, path));
    if (next) next.left -= 1;
    return next;
  }

  watch(writeTime: () => string): MiddlewareHandler {
    return async (context, next) => {
      // requests of control functions have no connection and are not recorded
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

      const { plan = {}, released } = this.nextPlan(path) ?? {};
      if (plan.drop === 'request') return breakConnection(context);
      const replacement = createReplacement(plan);
      if (replacement) context.res = replacement;
      else await next();
      if (plan.delay) await new Promise(resolve => setTimeout(resolve, plan.delay));
      if (plan.hold) await released;
      if (plan.drop === 'answer') return breakConnection(context);
      received.status = context.res.status;
    };
  }
}
