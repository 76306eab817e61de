import { topic } from '../base/topic';
import { servePages, serveProbes } from './serve';

/** The platform's own web pages, which the app shows in a web view. */
export const pages = topic({
  serve: app => {
    serveProbes(app, '/ex-h5/compressed');
    servePages(app, '/ex-h5', 'pages');
  },
});
