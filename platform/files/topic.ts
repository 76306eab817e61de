import { topic } from '../base/topic';
import { Files } from './files';
import { ObjectStore } from './object-store';
import { serveObjectStore } from './object-store-routes';
import { fileRoutes } from './routes';

declare module '../base/world' {
  interface World {
    files: Files;
    objectStore: ObjectStore;
  }
}

/** The file service, and the storage to which apps upload by themselves. */
export const files = topic({
  create: ({ clock }) => ({ files: new Files(), objectStore: new ObjectStore(clock) }),
  routes: fileRoutes,
  serve: serveObjectStore,
});
