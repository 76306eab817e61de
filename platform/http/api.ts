import type { Context, Hono } from 'hono';
import type { ApiResponse } from '@/core/request/result';
import type { World } from '../base/world';
import { Call, type Fields } from './call';
import { Refusal } from './refusal';

/** Returns the `data` of the response, or a complete response. */
type Handler<Data> = (call: Call) => Data | Response | Promise<Data | Response>;

type Endpoints = Record<
  'get' | 'post' | 'put',
  <Data>(path: string, answer: Handler<Data>) => void
>;

/**
 * Endpoints for logged-in users. `open` endpoints need no login; `bare` endpoints also lack the
 * prefix "/admin".
 */
export type Api = Endpoints & { open: Endpoints; bare: Endpoints };

const readFields = async (context: Context): Promise<Fields> => {
  const isJson = context.req.header('Content-Type')?.includes('json');
  const body: unknown = isJson ? await context.req.json().catch(() => undefined) : undefined;
  return { ...context.req.query(), ...(body as Fields | undefined) };
};

export const answerRefusal = (context: Context, refusal: unknown) => {
  if (!(refusal instanceof Refusal)) throw refusal;
  const english = context.req.header('X-Lang')?.startsWith('en');
  const { code, status } = refusal;
  const body: ApiResponse = { code, msg: english ? refusal.en : refusal.zh, data: null };
  return Response.json(body, { status });
};

export const createApi = (app: Hono, world: World): Api => {
  const endpoints = (prefix: string, needsLogin: boolean): Endpoints => {
    const serve =
      (method: string) =>
      <Data>(path: string, answer: Handler<Data>) => {
        app.on(method, prefix + path, async context => {
          try {
            const call = new Call(world, context, await readFields(context));
            if (needsLogin) void call.account;
            const data = await answer(call);
            if (data instanceof Response) return data;
            // without data, the app would treat the response as a failure
            const body: ApiResponse = {
              code: 200,
              msg: '',
              data: data === undefined ? true : data,
            };
            return Response.json(body);
          } catch (refusal) {
            return answerRefusal(context, refusal);
          }
        });
      };
    return { get: serve('GET'), post: serve('POST'), put: serve('PUT') };
  };
  return {
    ...endpoints('/admin', true),
    open: endpoints('/admin', false),
    bare: endpoints('', false),
  };
};
