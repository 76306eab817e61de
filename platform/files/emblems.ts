import type { StoredFile } from './files';
import { drawPng, type Colour } from './png';

/** Whether a place, from 0 to 1 in both directions, belongs to the mark. */
type Mark = (x: number, y: number) => boolean;

export const disc =
  (atX: number, atY: number, radius: number): Mark =>
  (x, y) =>
    Math.hypot(x - atX, y - atY) < radius;

/** Upright, a tenth wide. */
export const bar =
  (left: number, top: number, bottom: number): Mark =>
  (x, y) =>
    x > left && x < left + 0.1 && y > top && y < bottom;

export const any =
  (...marks: Mark[]): Mark =>
  (x, y) =>
    marks.some(mark => mark(x, y));

/** Each point is looked at in nine places, so that edges are smooth. */
const STEPS = [-1 / 3, 0, 1 / 3];

/** A white mark on a ground that runs from the top colour to the bottom one. */
export const emblem =
  (top: Colour, bottom: Colour, mark: Mark) =>
  (size = 288): StoredFile => ({
    type: 'image/png',
    bytes: drawPng(size, size, (x, y): Colour => {
      const hits = STEPS.flatMap(right =>
        STEPS.filter(down => mark(x + right / size, y + down / size)),
      );
      const white = hits.length / 9;
      const mix = (place: 0 | 1 | 2) => {
        const ground = top[place] + (bottom[place] - top[place]) * y;
        return Math.round(ground + (255 - ground) * white);
      };
      return [mix(0), mix(1), mix(2)];
    }),
  });
