/*
 * Takes files in, and serves them back by path. A form upload is stored in the world's files at
 * once, whereas a direct upload first gets an address and temporary credentials from the object
 * store. Both get random names, so equal file names do not overwrite each other.
 */
import { randomUUID } from 'node:crypto';
import path from 'node:path';
import type { ApiResponse } from '@/core/request/result';
import type { OssUploadConfig } from '@/media/upload/oss/credentials';
import type { Api } from '../http/api';
import { refuse } from '../http/refusal';
import { PICTURES, type StoredFile } from './files';
import { OBJECTS } from './object-store-routes';

const raw = ({ bytes, type }: StoredFile) =>
  new Response(bytes, { headers: { 'Content-Type': type } });

/** Unique file name with the extension of the original. */
const uniqueName = (name: string) => randomUUID() + path.extname(name).toLowerCase();

export const fileRoutes = ({ get, post, bare }: Api) => {
  /** The response contains the file's address in `msg`. */
  post('/system/file/upload', async ({ world, context }) => {
    const { file } = await context.req.parseBody();
    // A form field without a file arrives as text, so the type is checked before its bytes are
    // read.
    if (!(file instanceof File)) return refuse('badRequest', 'file');
    const filePath = `${PICTURES}/uploads/${uniqueName(file.name)}`;
    world.files.put(filePath, { bytes: new Uint8Array(await file.arrayBuffer()), type: file.type });
    return Response.json({
      code: 200,
      msg: world.address + filePath,
      data: null,
    } satisfies ApiResponse);
  });

  post('/system/file/stream', call =>
    raw(call.world.files.find(call.text('filePath')) ?? refuse('notFound')),
  );

  get<OssUploadConfig>('/system/file/oss-upload-config', call => {
    const { address, objectStore } = call.world;
    // Only the extension of the requested name survives: "Photo.PNG" becomes a random id with
    // ".png".
    return objectStore.issueCredentials(
      `${address}${OBJECTS}/${uniqueName(call.text('fileName'))}`,
    );
  });

  for (const folder of [PICTURES, OBJECTS]) {
    bare.get(`${folder}/*`, ({ world, context }) => {
      // The request path is itself the key, folder included, just as the upload stored it.
      const file = world.files.find(context.req.path);
      return file ? raw(file) : new Response('', { status: 404 });
    });
  }
};
