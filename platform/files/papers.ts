/*
 * Paints a sheet of paper from nothing but the position of each pixel, and hands the finished PNG
 * to drawOnce under one fixed key.
 */
import { drawOnce } from './drawn';
import type { StoredFile } from './files';
import { drawPng, type Colour } from './png';

const PAPER_COLOUR: Colour = [250, 248, 240];
const INK: Colour = [150, 112, 88];
const SEAL: Colour = [206, 62, 58];

const isBetween = (value: number, from: number, to: number) => value > from && value < to;

/** Table with a round seal above it. */
const paint = (x: number, y: number): Colour => {
  // The factor 1.5 is 600 / 400, which keeps the seal round on the wide image.
  const ring = Math.hypot((x - 0.5) * 1.5, y - 0.15);
  if (isBetween(ring, 0.09, 0.105) || ring < 0.03) return SEAL;
  if (!isBetween(x, 0.06, 0.94) || !isBetween(y, 0.3, 0.92)) return PAPER_COLOUR;
  const isLine =
    [0.305, 0.46, 0.76, 0.915].some(row => Math.abs(y - row) < 0.006) ||
    [0.065, 0.5, 0.935].some(column => Math.abs(x - column) < 0.004);
  // Text is bands of repeating cells: y = 0.4 gives 6.4 % 1 = 0.4, inside a band.
  const isText = isBetween((y * 16) % 1, 0.35, 0.6) && isBetween((x * 2.2) % 1, 0.22, 0.82);
  return isLine || isText ? INK : PAPER_COLOUR;
};

/** Placeholder image for invoices and receipts. */
export const paper = (): StoredFile =>
  drawOnce('paper', () => ({ bytes: drawPng(600, 400, paint), type: 'image/png' }));
