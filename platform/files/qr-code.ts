import { encode } from 'uqr';
import { drawPng } from './png';

/** The address of a picture that holds itself; phones show no SVG at such an address. */
export const qrCode = (text: string) => {
  const { data } = encode(text, { border: 2 });
  const row = (share: number) => Math.floor(share * data.length);
  const size = data.length * 8;
  const png = drawPng(size, size, (x, y) => (data[row(y)]?.[row(x)] ? [0, 0, 0] : [255, 255, 255]));
  return `data:image/png;base64,${Buffer.from(png).toString('base64')}`;
};
