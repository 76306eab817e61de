/*
 * Paints a gradient sky, a glowing sun and three wavy ridges, with the palette, the sun's place
 * and the waves all derived from the number.
 */
import { drawOnce } from './drawn';
import type { StoredFile } from './files';
import { drawPng, type Colour } from './png';

/** Colours of the upper sky, the horizon and the hills. */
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

/**
 * The ratio is limited because callers exceed the range: the glow passes more than 1 far from the
 * sun.
 */
const blend = (from: Colour, to: Colour, ratio: number): Colour => {
  const limited = Math.min(1, Math.max(0, ratio));
  const mix = (channel: 0 | 1 | 2) =>
    Math.round(from[channel] + (to[channel] - from[channel]) * limited);
  return [mix(0), mix(1), mix(2)];
};

/**
 * Landscape with a low sun, as a placeholder for users' photos. The same number always gives the
 * same image.
 */
export const scenery = (number: number, width = 300, height = 300): StoredFile => {
  // Number 6 takes the second of five palettes; a negative one can miss the table and gets DUSK.
  const [top, horizon, hills] = PALETTES[number % PALETTES.length] ?? DUSK;
  // For number 3, 21 % 5 = 1 puts the sun at x = 0.4.
  const sun = { x: 0.3 + ((number * 7) % 5) / 10, y: 0.48, size: 0.14 };
  const ridge = (row: number, x: number) =>
    0.58 + row * 0.13 + Math.sin(x * (5 + row * 2) + number * 2 + row * 4) * 0.05;

  const paint = (x: number, y: number): Colour => {
    // The nearest ridge, lowest and darkest, goes first. Starting with row 0 would hide the
    // others.
    for (const row of [2, 1, 0]) {
      if (y > ridge(row, x)) return blend(horizon, hills, 0.45 + row * 0.27);
    }
    const distance = Math.hypot((x - sun.x) * (width / height), y - sun.y) / sun.size;
    const sky = blend(top, horizon, y / 0.6);
    // The glow starts at ratio 0.55 on the rim and fades out at about two radii.
    return distance < 1
      ? [255, 240, 216]
      : blend([255, 232, 206], sky, 0.55 + (distance - 1) / 2.2);
  };
  return drawOnce(`scenery-${number}-${width}-${height}`, () => ({
    bytes: drawPng(width, height, paint),
    type: 'image/png',
  }));
};
