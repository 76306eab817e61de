/*
 * Keeps the games' records in memory and serves them by path. A request must carry the token of a
 * known session; then its path is split into a collection name and perhaps a record id, and the
 * method decides what happens. All sessions share the same collections.
 */
import type { Hono } from 'hono';
import type { World } from '../base/world';
import type { Fields } from '../http/call';

/** Base path of the game server, without the "/apiv2" prefix of some environments. */
const ROOT = '/api/proxy/api/v1';

const ok = (data: unknown) => Response.json({ code: 200, msg: '', data });
const fail = (status: number, msg: string) => Response.json({ code: status, msg }, { status });

/** Minute candles of one hour. */
const klines = (symbol: string) =>
  Array.from({ length: 60 }, (_, minute) => {
    // Minute 0 closes at 100, opens at 99.4 and ranges from 98.6 to 101.
    const close = 100 + Math.sin(minute / 7) * 6 + ((minute * symbol.length) % 5);
    return { minute, open: close - 0.6, close, high: close + 1, low: close - 1.4 };
  });

/**
 * Data server of the games. Records belong to collections, which are named by their path, such as
 * "/projects" or "/projects/7/shares". Tasks are completed immediately.
 */
export const serveGameServer = (app: Hono, world: World) => {
  const collections = new Map<string, Fields[]>();

  app.all(`${ROOT}/*`, async ({ req }) => {
    const token = req.header('Authorization')?.replace(/^Bearer /, '') ?? '';
    if (!world.sessions.find(token)) return fail(401, 'Please log in');
    const path = req.path.slice(req.path.indexOf(ROOT) + ROOT.length);
    if (path === '/history-klines/kline') return ok(klines(req.query('symbol') ?? ''));

    const parts = path.split('/').slice(1);
    // Names and ids alternate, so an even number of parts ends in an id: "/projects/7" is record 7
    // of "projects", and "/projects/7/shares" is a collection. A path that ends in "/tasks" is a
    // collection at any length.
    const id = parts.length % 2 || path.endsWith('/tasks') ? undefined : parts.at(-1);
    const name = id ? parts.slice(0, -1).join('/') : parts.join('/');
    const records = collections.get(name) ?? [];
    const record = records.find(known => known.id === id);
    // A missing or malformed body counts as empty.
    const body = (await req.json().catch(() => ({}))) as Fields;

    if (!id && req.method === 'POST') {
      // The new id and status override those in the body.
      const created = { ...body, id: world.ids.next(), status: 'done' };
      collections.set(name, [created, ...records]);
      return ok(created);
    }
    if (!id) return ok({ records, total: records.length });
    if (!record) return fail(404, 'There is no such record');
    const others = records.filter(known => known !== record);
    if (req.method === 'DELETE') {
      collections.set(name, others);
      return ok(true);
    }
    const changed = req.method === 'GET' ? record : { ...record, ...body };
    // The record moves to the front of its collection, even when it was just read.
    collections.set(name, [changed, ...others]);
    return ok(changed);
  });
};
