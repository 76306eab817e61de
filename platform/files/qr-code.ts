import { encode } from 'uqr';
import { drawPng } from './png';

/** QR code as a data URI. It is a PNG, as phones show no SVG from data URIs. */
export const qrCode = (text: string) => {
  const { data } = encode(text, { border: 2 });
  const row = (position: number) => Math.floor(position * data.length);
  const size = data.length * 8;
  const png = drawPng(size, size, (x, y) => (data[row(y)]?.[row(x)] ? [0, 0, 0] : [255, 255, 255]));
  return `data:image/png;base64,${Buffer.from(png).toString('base64')}`;
};
