import type { StoredFile } from '../files/files';
import { drawPng, type Colour } from '../files/png';

type Mark = (x: number, y: number) => boolean;

const bar = (left: number, top: number, bottom: number): Mark => {
  const width = 0.1;
  return (x, y) => x > left && x < left + width && y > top && y < bottom;
};

const disc =
  (atX: number, atY: number, radius: number): Mark =>
  (x, y) =>
    Math.hypot(x - atX, y - atY) < radius;

const any =
  (...marks: Mark[]): Mark =>
  (x, y) =>
    marks.some(mark => mark(x, y));

/** From the top colour to the bottom one, with a white mark. */
const icon =
  (top: Colour, bottom: Colour, mark: Mark) =>
  (size = 174): StoredFile => ({
    type: 'image/png',
    bytes: drawPng(size, size, (x, y): Colour => {
      if (mark(x, y)) return [255, 255, 255];
      const mix = (place: 0 | 1 | 2) => Math.round(top[place] + (bottom[place] - top[place]) * y);
      return [mix(0), mix(1), mix(2)];
    }),
  });

/** Rising candles, a sprout in the wind, and a lucky star behind clouds. */
export const ICONS = {
  VURL: icon(
    [150, 112, 255],
    [74, 44, 168],
    any(bar(0.24, 0.52, 0.74), bar(0.38, 0.42, 0.64), bar(0.52, 0.46, 0.58), bar(0.66, 0.26, 0.5)),
  ),
  ZFY: icon([102, 209, 147], [22, 110, 104], (x, y) => {
    const stem = Math.abs(x - 0.5 - Math.sin(y * 4) * 0.03) < 0.025 && y > 0.4 && y < 0.78;
    const leaf = (side: 1 | -1) =>
      Math.hypot((x - 0.5 - side * 0.14) * 1.1, (y - 0.36 - side * 0.03) * 1.9) < 0.15;
    return stem || leaf(1) || leaf(-1);
  }),
  YQF: icon([253, 197, 113], [214, 108, 84], (x, y) => {
    // the distance of a point to the outline of a star, folded into one of its ten halves
    const turn = Math.PI / 5;
    const angle = Math.abs(Math.atan2(x - 0.5, 0.36 - y));
    const half = Math.abs(((angle + turn) % (2 * turn)) - turn);
    const away = Math.hypot(x - 0.5, y - 0.36);
    const star = away * (Math.cos(half) + Math.sin(half) * 1.376) < 0.2;
    const cloud = any(disc(0.36, 0.78, 0.08), disc(0.5, 0.75, 0.1), disc(0.64, 0.78, 0.08));
    return star || cloud(x, y);
  }),
} as const;
