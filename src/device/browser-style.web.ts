import type { BrowserStyle } from './types/rendering';

export const browserStyle: BrowserStyle = style => style;
