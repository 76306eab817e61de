import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import type { Hono } from 'hono';

/** A page that names its scripts by their whole path, "games/page/main", can use those in "pages", too. */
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

/** Browsers take scripts without types. */
const readScript = async (file: string) => {
  const { default: ts } = await import('typescript');
  const source = await readFile(`${file}.ts`, 'utf8');
  const { ESNext: module } = ts.ModuleKind;
  return ts.transpileModule(source, {
    compilerOptions: { module, target: ts.ScriptTarget.ES2022, verbatimModuleSyntax: true },
  }).outputText;
};

/** Packed whether the asking side wants it or not: the app chooses the build that its web view can load. */
const pack = async (text: string, type: string, format: Format) => {
  if (format === 'none') return new Response(text, { headers: { 'Content-Type': type } });
  const { encode, name } = ENCODERS[format];
  const headers = { 'Content-Type': type, 'Content-Encoding': name };
  return new Response(new Uint8Array(await encode(text)), { headers });
};

/** Serves the web pages of a folder, which the app shows in a web view. */
export const servePages = (app: Hono, address: string, folder: string, format: Format = 'none') => {
  app.get(address, context => context.redirect(`${address}/`));

  app.get(`${address}/:file{[\\w/-]*(\\.\\w+)?}`, async (context, next) => {
    const asked = context.req.param('file');
    const isWhole = [folder, 'pages'].some(known => asked.startsWith(`${known}/`));
    const name = isWhole ? asked : `${folder}/${asked || 'index.html'}`;
    const type = TYPES[path.extname(name)];
    const file = path.join(PLATFORM, name);
    try {
      if (!type) return await next();
      const text = path.extname(name) ? await readFile(file, 'utf8') : await readScript(file);
      return await pack(text, type, format);
    } catch {
      return next();
    }
  });
};

/** Each holds its own name. */
export const serveProbes = (app: Hono, address: string) => {
  for (const [format, { name }] of Object.entries(ENCODERS)) {
    app.get(`${address}/${name}`, () => pack(name, 'text/plain', format as Format));
  }
};
