import { Children, type ReactNode } from 'react';

/**
 * Removes whitespace between elements, because strings outside of a text element crash the app on phones.
 */
export const withoutBlankTexts = (children: ReactNode) =>
  Children.map(children, child => (typeof child === 'string' && !child.trim() ? null : child));
