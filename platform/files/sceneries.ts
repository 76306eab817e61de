import { drawOnce } from './drawn';
import type { StoredFile } from './files';
import { drawPng, type Colour } from './png';

/** Sky at the top, sky at the horizon, hills. */
type Palette = readonly [Colour, Colour, Colour];

const DUSK: Palette = [
  [42, 32, 92],
  [222, 120, 150],
  [34, 26, 66],
];

const PALETTES: readonly Palette[] = [
  DUSK,
  [
    [18, 52, 92],
    [118, 196, 210],
    [14, 40, 62],
  ],
  [
    [70, 40, 120],
    [240, 176, 120],
    [44, 26, 74],
  ],
  [
    [16, 60, 72],
    [150, 214, 160],
    [12, 42, 50],
  ],
  [
    [58, 66, 130],
    [206, 186, 240],
    [36, 38, 84],
  ],
];

const blend = (from: Colour, to: Colour, share: number): Colour => {
  const part = Math.min(1, Math.max(0, share));
  const mix = (place: 0 | 1 | 2) => Math.round(from[place] + (to[place] - from[place]) * part);
  return [mix(0), mix(1), mix(2)];
};

/** A low sun over rows of hills: stands for people's pictures. The same number gives the same picture. */
export const scenery = (number: number, width = 300, height = 300): StoredFile => {
  const [top, horizon, hills] = PALETTES[number % PALETTES.length] ?? DUSK;
  const sun = { x: 0.3 + ((number * 7) % 5) / 10, y: 0.48, size: 0.14 };
  const ridge = (row: number, x: number) =>
    0.58 + row * 0.13 + Math.sin(x * (5 + row * 2) + number * 2 + row * 4) * 0.05;

  const paint = (x: number, y: number): Colour => {
    for (const row of [2, 1, 0]) {
      if (y > ridge(row, x)) return blend(horizon, hills, 0.45 + row * 0.27);
    }
    const away = Math.hypot((x - sun.x) * (width / height), y - sun.y) / sun.size;
    const sky = blend(top, horizon, y / 0.6);
    return away < 1 ? [255, 240, 216] : blend([255, 232, 206], sky, 0.55 + (away - 1) / 2.2);
  };
  return drawOnce(`scenery-${number}-${width}-${height}`, () => ({
    bytes: drawPng(width, height, paint),
    type: 'image/png',
  }));
};
