import type { ComponentType } from 'react';

/** The building blocks by area, each shown in all its states. One line an area. */
export const SECTIONS: Readonly<Record<string, () => ComponentType>> = {
  Pages: () => require('./Pages').Pages,
};
