/**
 * Renders the app icons, the splash screen and the favicon: `npx tsx scripts/artwork/app-icon.ts`
 */
import fs from 'node:fs';
import path from 'node:path';
import { MARK } from '../../src/ui/pictures/brand';
import { render } from './render';

const gradient = (id: string, from: string, to: string, flipped = false) =>
  `<linearGradient id="${id}" x1="${+flipped}" x2="${+!flipped}" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

const BACKGROUND = `<defs>${gradient('ground', '#A07CFF', '#5A2FE0')}</defs><rect width="100" height="100" fill="url(#ground)"/>`;

/** The logo, centred in a 100 × 100 square. */
const mark = (width: number, letter: string, arm: string, token = '#fff') => {
  const scale = width / 92;
  return `<g transform="translate(50 50) scale(${scale}) translate(-50 -47.5)">
    <path d="${MARK.letter}" fill="${letter}"/><path d="${MARK.arm}" fill="${arm}"/><path d="${MARK.token}" fill="${token}"/></g>`;
};

const whiteMark = (width: number) => mark(width, '#fff', '#DCCBFF');
const VIOLET_MARK =
  `<defs>${gradient('arm', '#A682FF', '#6B3FF2')}${gradient('letter', '#DCC8FF', '#8F62FF', true)}</defs>` +
  mark(92, 'url(#letter)', 'url(#arm)');

const FILES: Record<string, [size: number, drawing: string]> = {
  'icon.png': [1024, BACKGROUND + whiteMark(58)],
  // Android crops launcher icons to different shapes, so only the inner two thirds are always
  // visible
  'icon-ground.png': [432, BACKGROUND],
  'icon-mark.png': [432, whiteMark(42)],
  'icon-single-colour.png': [432, mark(42, '#fff', 'none')],
  'splash.png': [480, VIOLET_MARK],
  'favicon.png': [
    96,
    `<clipPath id="tile"><rect width="100" height="100" rx="24"/></clipPath><g clip-path="url(#tile)">${BACKGROUND}${whiteMark(68)}</g>`,
  ],
};

const write = async () => {
  const pictures = await render(
    Object.values(FILES).map(([size, drawing]) => ({
      width: size,
      height: size,
      svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">${drawing}</svg>`,
    })),
  );
  const folder = path.join(__dirname, '../../src/assets/images/common');
  fs.mkdirSync(folder, { recursive: true });
  Object.keys(FILES).forEach((name, index) =>
    fs.writeFileSync(path.join(folder, name), pictures[index] ?? ''),
  );
};

write();
