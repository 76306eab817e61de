import type { StoredFile } from './files';
import { drawPng, type Colour } from './png';

/** Whether a point belongs to a shape. Coordinates range from 0 to 1. */
type Shape = (x: number, y: number) => boolean;

export const disc =
  (centreX: number, centreY: number, radius: number): Shape =>
  (x, y) =>
    Math.hypot(x - centreX, y - centreY) < radius;

/** Vertical bar with a width of 0.1. */
export const bar =
  (left: number, top: number, bottom: number): Shape =>
  (x, y) =>
    x > left && x < left + 0.1 && y > top && y < bottom;

export const any =
  (...shapes: Shape[]): Shape =>
  (x, y) =>
    shapes.some(shape => shape(x, y));

/** Subpixel offsets for anti-aliasing: nine samples for each pixel. */
const OFFSETS = [-1 / 3, 0, 1 / 3];

/** White shape on a vertical gradient. */
export const emblem =
  (top: Colour, bottom: Colour, shape: Shape) =>
  (size = 288): StoredFile => ({
    type: 'image/png',
    bytes: drawPng(size, size, (x, y): Colour => {
      const hits = OFFSETS.flatMap(right =>
        OFFSETS.filter(down => shape(x + right / size, y + down / size)),
      );
      const white = hits.length / 9;
      const mix = (channel: 0 | 1 | 2) => {
        const background = top[channel] + (bottom[channel] - top[channel]) * y;
        return Math.round(background + (255 - background) * white);
      };
      return [mix(0), mix(1), mix(2)];
    }),
  });
