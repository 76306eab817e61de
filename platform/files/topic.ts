/*
 * Adds the file store and the object store to the world, together with the routes that use them.
 */
import fs from 'node:fs';
import path from 'node:path';
import { topic } from '../base/topic';
import { Files, PICTURES } from './files';
import { ObjectStore } from './object-store';
import { serveObjectStore } from './object-store-routes';
import { fileRoutes } from './routes';

/**
 * Declares for the type checker the two fields that `create` supplies below.
 */
declare module '../base/world' {
  interface World {
    files: Files;
    objectStore: ObjectStore;
  }
}

/** Sample video of six seconds. */
export const SAMPLE_VIDEO = `${PICTURES}/opening.mp4`;

const startFiles = () => {
  const files = new Files();
  // The path starts from this module's folder, so the working directory does not matter.
  files.put(SAMPLE_VIDEO, () => ({
    bytes: new Uint8Array(fs.readFileSync(path.join(__dirname, 'opening.mp4'))),
    type: 'video/mp4',
  }));
  return files;
};

/** File service, and object storage for direct uploads. */
export const files = topic({
  create: ({ clock }) => ({ files: startFiles(), objectStore: new ObjectStore(clock) }),
  routes: fileRoutes,
  serve: serveObjectStore,
});
