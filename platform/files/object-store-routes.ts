/*
 * Plays the upload side of an object store that answers in XML. Each request must first pass
 * objectStore.findError; after that the query decides what happens. A file can arrive whole in one
 * request, or in parts: one request begins the upload and returns its id, others bring the parts,
 * and a last one lists them with their ETags. Parts are collected in the upload and reach the
 * stored files once that list has been checked.
 */
import { createHash } from 'node:crypto';
import type { Context, Hono } from 'hono';
import type { World } from '../base/world';

/** Folder for direct uploads from the app. */
export const OBJECTS = '/object-store';

const refusal = (name: string, status: number) =>
  new Response(`<Error><Code>${name}</Code></Error>`, {
    status,
    headers: { 'Content-Type': 'application/xml' },
  });

/**
 * The quotes belong to the value, as in any ETag header, and joinParts compares the tag with them
 * included.
 */
const tagOf = (bytes: Uint8Array) => `"${createHash('md5').update(bytes).digest('hex')}"`;

const readBytes = async ({ req }: Context) => new Uint8Array(await req.arrayBuffer());

/**
 * Joins the uploaded parts that the final request lists; undefined if one is missing or different.
 */
const joinParts = (document: string, parts: Map<number, Uint8Array>) => {
  // Each PartNumber must be followed directly by its ETag. The order of this list decides the
  // order of the bytes: if part 2 arrives before part 1 but the list says 1, 2, they are joined as
  // 1, 2.
  const named = [...document.matchAll(/<PartNumber>(\d+)<\/PartNumber><ETag>([^<]+)<\/ETag>/g)];
  const chosen = named.map(([, number, tag]) => {
    const part = parts.get(Number(number));
    // A part that was sent again has replaced the earlier one, so the tag of the earlier bytes no
    // longer matches unless both are equal.
    return part && tagOf(part) === tag ? part : undefined;
  });
  return chosen.every(part => part !== undefined)
    ? new Uint8Array(Buffer.concat(chosen))
    : undefined;
};

export const serveObjectStore = (app: Hono, { files, objectStore }: World) => {
  app.on(['PUT', 'POST', 'DELETE'], `${OBJECTS}/*`, async context => {
    const { req } = context;
    const { pathname, search } = new URL(req.url);
    const header = (name: string) => req.header(name) ?? '';
    const type = header('Content-Type');
    // The resource is the path without its leading slash, plus the query:
    // /object-store/a.png?uploads is checked as object-store/a.png?uploads.
    const refused = objectStore.findError({
      method: req.method,
      contentType: type,
      resource: decodeURI(pathname).slice(1) + search,
      securityToken: header('x-oss-security-token'),
      authorization: header('Authorization'),
      date: req.header('Date'),
    });
    if (refused) return refusal(refused, 403);

    const { uploadId, partNumber } = req.query();
    // Has to come before the test for a missing uploadId, because a beginning upload has none yet
    // and its body would be stored as a file.
    if (search === '?uploads') {
      const id = objectStore.begin();
      return new Response(`<Result><UploadId>${id}</UploadId></Result>`);
    }
    if (!uploadId) {
      const bytes = await readBytes(context);
      files.put(pathname, { bytes, type });
      return new Response('', { headers: { ETag: tagOf(bytes) } });
    }

    const upload = objectStore.upload(uploadId);
    if (!upload) return refusal('NoSuchUpload', 404);
    if (partNumber) {
      const bytes = await readBytes(context);
      upload.parts.set(Number(partNumber), bytes);
      // Kept for the joined file, which gets the type of the part received last.
      upload.type = type;
      return new Response('', { headers: { ETag: tagOf(bytes) } });
    }
    objectStore.end(uploadId);
    // POST completes the upload. A DELETE skips this block, so the upload ends without storing a
    // file.
    if (req.method === 'POST') {
      const whole = joinParts(await req.text(), upload.parts);
      if (!whole) return refusal('InvalidPart', 400);
      files.put(pathname, { bytes: whole, type: upload.type });
    }
    return new Response('');
  });
};
