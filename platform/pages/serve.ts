import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import type { Hono } from 'hono';

const FOLDER = __dirname;

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
};

const ENCODERS = { gzip: promisify(gzip), br: promisify(brotliCompress) };

/** Browsers take scripts without types. */
const readScript = async (name: string) => {
  const { default: ts } = await import('typescript');
  const source = await readFile(path.join(FOLDER, `${name}.ts`), 'utf8');
  const { ESNext: module } = ts.ModuleKind;
  return ts.transpileModule(source, {
    compilerOptions: { module, target: ts.ScriptTarget.ES2022, verbatimModuleSyntax: true },
  }).outputText;
};

/** The platform's own web pages, which the app shows in a web view. */
export const servePages = (app: Hono) => {
  app.get('/ex-h5', context => context.redirect('/ex-h5/'));

  /** Each encoding holds its own name, whether the asking side wants it or not. */
  app.get('/ex-h5/compressed/:encoding{gzip|br}', async context => {
    const encoding = context.req.param('encoding') as keyof typeof ENCODERS;
    const body = new Uint8Array(await ENCODERS[encoding](encoding));
    return new Response(body, {
      headers: { 'Content-Type': 'text/plain', 'Content-Encoding': encoding },
    });
  });

  app.get('/ex-h5/:file{[\\w/-]*(\\.\\w+)?}', async (context, next) => {
    const file = context.req.param('file') || 'index.html';
    const type = TYPES[path.extname(file)];
    try {
      if (!type) {
        const script = await readScript(file);
        return new Response(script, { headers: { 'Content-Type': 'text/javascript' } });
      }
      const text = await readFile(path.join(FOLDER, file), 'utf8');
      return new Response(text, { headers: { 'Content-Type': type } });
    } catch {
      return next();
    }
  });
};
