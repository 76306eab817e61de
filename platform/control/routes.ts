import type { Hono } from 'hono';
import type { World } from '../base/world';
import { openTasks, type Control } from './control';
import { controlPage } from './page';

/** These only tell something, so a browser may open them. */
const READABLE: readonly string[] = [
  'accounts',
  'events',
  'requests',
  'sentCodes',
] satisfies (keyof Control)[];

/** Offers the control functions to people. */
export const serveControl = (app: Hono, world: World, control: Control) => {
  app.get('/control', context =>
    context.html(controlPage(control, openTasks(world), world.address)),
  );

  app.on(['GET', 'POST'], '/control/:name', async ({ req }) => {
    const name = req.param('name');
    const isKnown = req.method === 'GET' ? READABLE.includes(name) : Object.hasOwn(control, name);
    if (!isKnown) return new Response(`There is no ${name}.\n`, { status: 404 });
    const run = control[name as keyof Control] as (...given: unknown[]) => unknown;
    try {
      const given: unknown = JSON.parse((await req.text()) || '[]');
      return Response.json((await run(...(Array.isArray(given) ? given : [given]))) ?? null);
    } catch (problem) {
      return new Response(`${String(problem)}\n`, { status: 400 });
    }
  });
};
