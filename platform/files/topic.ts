import fs from 'node:fs';
import path from 'node:path';
import { topic } from '../base/topic';
import { Files, PICTURES } from './files';
import { ObjectStore } from './object-store';
import { serveObjectStore } from './object-store-routes';
import { fileRoutes } from './routes';

declare module '../base/world' {
  interface World {
    files: Files;
    objectStore: ObjectStore;
  }
}

/** A film of six seconds. */
export const OPENING = `${PICTURES}/opening.mp4`;

const startFiles = () => {
  const files = new Files();
  files.put(OPENING, () => ({
    bytes: new Uint8Array(fs.readFileSync(path.join(__dirname, 'opening.mp4'))),
    type: 'video/mp4',
  }));
  return files;
};

/** The file service, and the storage to which apps upload by themselves. */
export const files = topic({
  create: ({ clock }) => ({ files: startFiles(), objectStore: new ObjectStore(clock) }),
  routes: fileRoutes,
  serve: serveObjectStore,
});
