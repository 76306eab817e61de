import { topic } from '../base/topic';
import { servePages } from './serve';

/** The platform's own web pages, which the app shows in a web view. */
export const pages = topic({ serve: servePages });
