/*
 * Connects the control page and the control functions to an HTTP app. The page is rendered from
 * the current state of the world, and its buttons, like calls from a terminal, reach the route
 * with a name parameter, which spreads the JSON body into the arguments of that function. Routes
 * with fixed paths are registered first, because Hono tries handlers in the order of registration.
 */
import type { Hono } from 'hono';
import type { World } from '../base/world';
import { openTasks, type Control } from './control';
import { controlPage } from './page';
import { printedCodes } from './printed-codes';
import { storedLogin } from './stored-login';

/** Read-only functions, which also work as GET requests. */
const READ_ONLY: readonly string[] = [
  'accounts',
  'events',
  'requests',
  'sentCodes',
] satisfies (keyof Control)[];

/** Escapes "<", so that no value can close the script element. */
const toScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/**
 * Serves the control page and functions, and with `hasApp` links that open the app with a login.
 */
export const serveControl = (app: Hono, world: World, control: Control, hasApp: boolean) => {
  app.get('/control', context =>
    context.html(controlPage(control, openTasks(world), world.address, hasApp)),
  );

  // Has to stay ahead of /control/:name, which matches this path too and would answer 404.
  app.get('/control/printed-codes', context => context.html(printedCodes(world)));

  if (hasApp) {
    app.get('/control/open/:account', context => {
      // Checked before logIn, so an unknown id ends as 404.
      if (!world.accounts.byId(context.req.param('account'))) return context.notFound();
      const stored = storedLogin(control.logIn(context.req.param('account')));
      // The entries are written before the page moves on, so the app finds the login in its
      // storage when it starts.
      return context.html(`<!doctype html><script>
        Object.entries(${toScript(stored)}).forEach(entry => localStorage.setItem(...entry));
        location.replace('/');
      </script>`);
    });
  }

  app.on(['GET', 'POST'], '/control/:name', async ({ req }) => {
    const name = req.param('name');
    // A GET request reaches just the listed functions, so following a link to this route can't
    // call one that changes something. POST reaches all own functions of control, but no inherited
    // names such as toString.
    const isKnown = req.method === 'GET' ? READ_ONLY.includes(name) : Object.hasOwn(control, name);
    if (!isKnown) return new Response(`Unknown function: ${name}\n`, { status: 404 });
    const run = control[name as keyof Control] as (...args: unknown[]) => unknown;
    try {
      // A body that is not a list becomes the single argument: 5 leads to run(5). Malformed JSON
      // throws here and gives 400.
      const args: unknown = JSON.parse((await req.text()) || '[]');
      // Undefined has no JSON form, so a function without a result answers null.
      return Response.json((await run(...(Array.isArray(args) ? args : [args]))) ?? null);
    } catch (problem) {
      return new Response(`${String(problem)}\n`, { status: 400 });
    }
  });
};
