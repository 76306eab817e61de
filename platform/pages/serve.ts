import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import type { Hono } from 'hono';

/** Folder in which full script paths, such as "games/page/main", are resolved. */
const PLATFORM = path.join(__dirname, '..');

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '': 'text/javascript',
};

const ENCODERS = {
  gzip: { encode: promisify(gzip), name: 'gzip' },
  brotli: { encode: promisify(brotliCompress), name: 'br' },
};

type Format = keyof typeof ENCODERS | 'none';

/** Transpiles a TypeScript file for browsers. */
const readScript = async (file: string) => {
  const { default: ts } = await import('typescript');
  const source = await readFile(`${file}.ts`, 'utf8');
  const { ESNext: module } = ts.ModuleKind;
  return ts.transpileModule(source, {
    compilerOptions: { module, target: ts.ScriptTarget.ES2022, verbatimModuleSyntax: true },
  }).outputText;
};

/**
 * Compresses a response regardless of the Accept-Encoding header, as the app chooses a format that
 * its web view supports.
 */
const compress = async (text: string, type: string, format: Format) => {
  if (format === 'none') return new Response(text, { headers: { 'Content-Type': type } });
  const { encode, name } = ENCODERS[format];
  const headers = { 'Content-Type': type, 'Content-Encoding': name };
  return new Response(new Uint8Array(await encode(text)), { headers });
};

/** Serves the web pages of a folder, which the app opens in a web view. */
export const servePages = (app: Hono, address: string, folder: string, format: Format = 'none') => {
  app.get(address, context => context.redirect(`${address}/`));

  app.get(`${address}/:file{[\\w/-]*(\\.\\w+)?}`, async (context, next) => {
    const requested = context.req.param('file');
    const isFullPath = [folder, 'pages'].some(known => requested.startsWith(`${known}/`));
    const name = isFullPath ? requested : `${folder}/${requested || 'index.html'}`;
    const type = TYPES[path.extname(name)];
    const file = path.join(PLATFORM, name);
    try {
      if (!type) return await next();
      const text = path.extname(name) ? await readFile(file, 'utf8') : await readScript(file);
      return await compress(text, type, format);
    } catch {
      return next();
    }
  });
};

/**
 * Serves a small compressed file for each format, by which pages test whether the web view supports
 * it. Its content is the name of the format.
 */
export const serveProbes = (app: Hono, address: string) => {
  for (const [format, { name }] of Object.entries(ENCODERS)) {
    app.get(`${address}/${name}`, () => compress(name, 'text/plain', format as Format));
  }
};
