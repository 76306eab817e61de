import type { Hono } from 'hono';
import type { World } from '../base/world';
import { openTasks, type Control } from './control';
import { controlPage } from './page';
import { printedCodes } from './printed-codes';
import { storedLogin } from './stored-login';

/** These only tell something, so a browser may open them. */
const READABLE: readonly string[] = [
  'accounts',
  'events',
  'requests',
  'sentCodes',
] satisfies (keyof Control)[];

/** Goes into a script, where a name must not end it. */
const written = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/** Offers the control functions to people, and with `hasApp` the app as one of the accounts. */
export const serveControl = (app: Hono, world: World, control: Control, hasApp: boolean) => {
  app.get('/control', context =>
    context.html(controlPage(control, openTasks(world), world.address, hasApp)),
  );

  app.get('/control/printed-codes', context => context.html(printedCodes(world)));

  if (hasApp) {
    app.get('/control/open/:account', context => {
      if (!world.accounts.byId(context.req.param('account'))) return context.notFound();
      const stored = storedLogin(control.logIn(context.req.param('account')));
      return context.html(`<!doctype html><script>
        Object.entries(${written(stored)}).forEach(entry => localStorage.setItem(...entry));
        location.replace('/');
      </script>`);
    });
  }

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
