/*
 * Draws flat cartoon portraits from a small table of looks. The number picks a look, and the
 * painter tests shapes from front to back, so the first shape that contains a point decides its
 * colour. Each pixel averages nine such points to smooth the edges, and the PNG goes through
 * drawOnce under a key made of number and size.
 */
import { drawOnce } from './drawn';
import type { StoredFile } from './files';
import { drawPng, type Colour } from './png';

type Look = {
  background: Colour;
  skin: Colour;
  hair: Colour;
  clothes: Colour;
  style: 'short' | 'bob' | 'bun' | 'long';
  glasses?: true;
};

const LIGHT: Colour = [246, 214, 190];
const TAN: Colour = [224, 178, 146];
const BLACK: Colour = [38, 34, 44];
const BROWN: Colour = [92, 60, 48];
const GREY: Colour = [150, 148, 158];
const INK: Colour = [46, 38, 52];

const FIRST: Look = {
  background: [196, 178, 240],
  skin: LIGHT,
  hair: BLACK,
  clothes: [88, 64, 168],
  style: 'long',
};

const LOOKS: readonly Look[] = [
  FIRST,
  {
    background: [168, 208, 232],
    skin: TAN,
    hair: BLACK,
    clothes: [42, 74, 122],
    style: 'short',
    glasses: true,
  },
  { background: [244, 206, 160], skin: LIGHT, hair: BROWN, clothes: [176, 84, 62], style: 'short' },
  { background: [176, 220, 196], skin: LIGHT, hair: BLACK, clothes: [44, 112, 96], style: 'bob' },
  { background: [240, 186, 198], skin: TAN, hair: BLACK, clothes: [236, 236, 240], style: 'bun' },
  {
    background: [206, 214, 224],
    skin: LIGHT,
    hair: GREY,
    clothes: [72, 82, 98],
    style: 'bob',
    glasses: true,
  },
  { background: [250, 222, 140], skin: TAN, hair: BROWN, clothes: [62, 62, 72], style: 'long' },
];

const isInEllipse = (
  x: number,
  y: number,
  centreX: number,
  centreY: number,
  radiusX: number,
  radiusY: number,
) => ((x - centreX) / radiusX) ** 2 + ((y - centreY) / radiusY) ** 2 < 1;

/**
 * Hair is tested last, so it shows just where the face, neck and clothes leave it uncovered.
 */
const hairBehind: Readonly<Record<Look['style'], (x: number, y: number) => boolean>> = {
  short: (x, y) => isInEllipse(x, y, 0.5, 0.38, 0.19, 0.2) && y < 0.44,
  bob: (x, y) => isInEllipse(x, y, 0.5, 0.42, 0.225, 0.24) && y < 0.6,
  bun: (x, y) =>
    isInEllipse(x, y, 0.5, 0.39, 0.195, 0.21) || isInEllipse(x, y, 0.5, 0.15, 0.085, 0.08),
  long: (x, y) =>
    isInEllipse(x, y, 0.5, 0.4, 0.215, 0.23) || (Math.abs(x - 0.5) < 0.215 && y > 0.4 && y < 0.78),
};

/** Colour of the portrait at a position, with coordinates from 0 to 1. */
const paint = (look: Look, x: number, y: number): Colour => {
  const { skin, hair, clothes, background, style, glasses } = look;
  // Distance from the vertical middle, so that one test draws both eyes, both lenses or both sides
  // of the neck.
  const side = Math.abs(x - 0.5);
  const isFace = isInEllipse(x, y, 0.5, 0.43, 0.165, 0.2);
  if (isFace) {
    // The fringe slopes down to the right: short hair ends at y = 0.32 where x = 0.36, and at
    // about 0.354 where x = 0.64.
    const fringe = 0.32 + (x - 0.36) * (style === 'short' ? 0.12 : 0.28);
    if (y < fringe) return hair;
    if (isInEllipse(side, y, 0.065, 0.44, 0.014, 0.017)) return INK;
    if (glasses) {
      const lens = Math.hypot(side - 0.068, y - 0.44);
      // The second condition is the bridge. It reaches 0.026 = 0.068 - 0.042, the inner edge of
      // the rim, so no gap is left between them.
      if ((lens > 0.042 && lens < 0.051) || (side < 0.026 && Math.abs(y - 0.437) < 0.005))
        return INK;
    }
    const smile = Math.hypot(x - 0.5, y - 0.505);
    // The limit on y cuts the ring down to its lower arc, which makes the mouth.
    if (smile > 0.046 && smile < 0.056 && y > 0.53) return [176, 84, 84];
    return skin;
  }
  // The neck and neckline come before the clothes, which would otherwise cover them.
  if (side < 0.065 && y > 0.55 && y < 0.74) return skin;
  if (isInEllipse(x, y, 0.5, 0.72, 0.09, 0.06)) return skin;
  if (isInEllipse(x, y, 0.5, 1.06, 0.37, 0.36)) return clothes;
  return hairBehind[style](x, y) ? hair : background;
};

/** Subpixel offsets for anti-aliasing: nine samples for each pixel. */
const OFFSETS = [-1 / 3, 0, 1 / 3];

/** Portrait of a fictional person, who is always the same for a number. */
export const portrait = (number: number, size = 240): StoredFile => {
  // With seven looks, 7 gives the first again and 8 the second. A negative or fractional number
  // finds no entry and falls back to FIRST.
  const look = LOOKS[number % LOOKS.length] ?? FIRST;
  const averageColour = (x: number, y: number): Colour => {
    const samples = OFFSETS.flatMap(right =>
      OFFSETS.map(down => paint(look, x + right / size, y + down / size)),
    );
    const average = (channel: 0 | 1 | 2) =>
      Math.round(samples.reduce((total, colour) => total + colour[channel], 0) / samples.length);
    return [average(0), average(1), average(2)];
  };
  return drawOnce(`portrait-${number}-${size}`, () => ({
    bytes: drawPng(size, size, averageColour),
    type: 'image/png',
  }));
};
