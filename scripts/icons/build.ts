/** Writes the icon tables of the app: `npm run icons` after a change of a drawing. */
import fs from 'node:fs';
import path from 'node:path';
import { format } from 'prettier';
import { DRAWINGS, type Drawing } from './drawings';
import { solid, stroke } from './outline';

const markup = (drawing: Drawing) => {
  const { view = [1, 1, 22, 22], line = 1.7, color = '#E9E8EB', more = '' } = drawing;
  const { lines, filled, cut, hole, opacity, upsideDown } = drawing;
  const outline = [
    filled && solid(filled, line),
    lines && stroke(lines, line),
    cut && stroke(cut, line, true),
    hole && solid(hole, line, true),
  ];
  const attributes = [
    `d="${outline.filter(Boolean).join('')}"`,
    `fill="${color}"`,
    opacity && `fill-opacity="${opacity}"`,
    upsideDown && 'transform="matrix(1 0 0 -1 0 24)"',
  ];
  const [, , width, height] = view;
  return (
    `<svg width="${width}" height="${height}" viewBox="${view.join(' ')}">` +
    `<path ${attributes.filter(Boolean).join(' ')}/>${more}</svg>`
  );
};

const rows = Object.entries<Drawing>(DRAWINGS).map(
  ([name, drawing]) => `'${name}': '${markup(drawing)}',`,
);
const table = `// written by scripts/icons, where the drawings are

/** Every icon of the app, by name. */
export const ICONS = { ${rows.join('\n')} };

export type IconName = keyof typeof ICONS;
`;
const file = path.join(__dirname, '../../src/ui/icons/icons.ts');
format(table, { parser: 'typescript', singleQuote: true, printWidth: 100 }).then(text =>
  fs.writeFileSync(file, text),
);
