import { topic } from '../base/topic';
import { servePages, serveProbes } from './serve';

/** Web pages that the app opens in a web view. */
export const pages = topic({
  serve: app => {
    serveProbes(app, '/ex-h5/compressed');
    servePages(app, '/ex-h5', 'pages');
  },
});
