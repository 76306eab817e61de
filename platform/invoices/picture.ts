/*
 * Paints a picture of an invoice point by point: `paint` gives the colour for a position, with x
 * and y as fractions of width and height, and `drawPng` is given that function for an image of 600
 * by 400.
 */
import { drawOnce } from '../files/drawn';
import type { StoredFile } from '../files/files';
import { drawPng, type Colour } from '../files/png';

const PAPER: Colour = [250, 248, 240];
const INK: Colour = [150, 112, 88];
const SEAL: Colour = [206, 62, 58];

const isBetween = (value: number, from: number, to: number) => value > from && value < to;

/** A table under a round seal: what invoices look like from afar. */
const paint = (x: number, y: number): Colour => {
  const ring = Math.hypot((x - 0.5) * 1.5, (y - 0.14) * 2);
  // Has to precede the table's bounds check: the seal is centred at y = 0.14, above the table's
  // top at 0.3, and would otherwise be painted as paper.
  if (isBetween(ring, 0.13, 0.145) || ring < 0.04) return SEAL;
  if (!isBetween(x, 0.06, 0.94) || !isBetween(y, 0.3, 0.92)) return PAPER;
  const rows = [0.3, 0.46, 0.76, 0.92];
  const isLine =
    rows.some(row => Math.abs(y - row) < 0.005) ||
    [0.06, 0.5, 0.94].some(column => Math.abs(x - column) < 0.004);
  // The remainders repeat a bar of text in 16 bands over the height and 2.2 columns over the
  // width. At x = 0.2 and y = 0.53 they are 0.44 and 0.48, both within the limits, so the point is
  // ink.
  const isText = isBetween((y * 16) % 1, 0.35, 0.6) && isBetween((x * 2.2) % 1, 0.22, 0.82);
  return isLine || isText ? INK : PAPER;
};

export const invoicePicture = (): StoredFile =>
  drawOnce('invoice', () => ({ bytes: drawPng(600, 400, paint), type: 'image/png' }));
