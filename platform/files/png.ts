/*
 * Encodes an image as PNG in memory by sampling the painter once per pixel, compressing the rows
 * and wrapping them in checksummed chunks behind the signature.
 */
import { deflateSync } from 'node:zlib';

const SIGNATURE = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);

/**
 * CRC-32, bit by bit. The last shift makes the sum unsigned, as writeUInt32BE throws on negative
 * numbers.
 */
const checksum = (bytes: Uint8Array) => {
  let sum = 0xffffffff;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
  }
  return (sum ^ 0xffffffff) >>> 0;
};

/**
 * The length counts the data alone, while the checksum also covers the name.
 */
const chunk = (name: string, data: Uint8Array) => {
  const body = Buffer.concat([Buffer.from(name), data]);
  const whole = Buffer.alloc(body.length + 8);
  whole.writeUInt32BE(data.length);
  whole.set(body, 4);
  whole.writeUInt32BE(checksum(body), body.length + 4);
  return whole;
};

/** Red, green and blue, each from 0 to 255. */
export type Colour = readonly [number, number, number];

/** Creates a PNG image. `paint` returns the colour at a position, with coordinates from 0 to 1. */
export const drawPng = (
  width: number,
  height: number,
  paint: (x: number, y: number) => Colour,
): Uint8Array<ArrayBuffer> => {
  // Each row starts with a filter byte, left at 0 for no filter.
  const rows = Buffer.alloc(height * (width * 3 + 1));
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      rows.set(paint(x / width, y / height), y * (width * 3 + 1) + 1 + x * 3);
    }
  }
  const size = Buffer.alloc(13);
  size.writeUInt32BE(width);
  size.writeUInt32BE(height, 4);
  // Eight bits per channel, colour type 2 for RGB.
  size.set([8, 2], 8);
  const parts = [
    chunk('IHDR', size),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ];
  return new Uint8Array(Buffer.concat([SIGNATURE, ...parts]));
};
