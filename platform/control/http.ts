/*
 * Lets people run the control functions over HTTP: one route lists their names, the other takes a
 * name from the path and the arguments from a JSON body, and answers with the result as JSON.
 */
import type { Hono } from 'hono';
import type { Control } from './control';

/** Offers the control functions to people. */
export const serveControl = (app: Hono, control: Control) => {
  app.get('/control', context => context.json(Object.keys(control)));

  app.on(['GET', 'POST'], '/control/:name', async context => {
    const name = context.req.param('name');
    // Inherited names such as toString are not own properties and give 404 too.
    if (!Object.hasOwn(control, name)) return context.text(`There is no ${name}.`, 404);
    const run = control[name as keyof Control] as (...given: unknown[]) => unknown;
    try {
      const text = await context.req.text();
      // An empty body means no arguments.
      const given: unknown = text ? JSON.parse(text) : [];
      return Response.json((await run(...(Array.isArray(given) ? given : [given]))) ?? null);
    } catch (problem) {
      return context.text(String(problem), 400);
    }
  });
};
