import { Children, type ReactNode } from 'react';

/** A text outside a text element stops the app on phones, be it only the blank between two elements. */
export const withoutBlankTexts = (children: ReactNode) =>
  Children.map(children, child => (typeof child === 'string' && !child.trim() ? null : child));
