import type { StoredFile } from './files';

const drawn = new Map<string, StoredFile>();

/** Draws a picture once, however many platforms run in this process. */
export const drawOnce = (name: string, draw: () => StoredFile): StoredFile => {
  const known = drawn.get(name) ?? draw();
  drawn.set(name, known);
  return known;
};
