/** Writes the icon tables of the app: `npm run icons` after a change of a drawing. */
import fs from 'node:fs';
import path from 'node:path';
import { format } from 'prettier';
import { DRAWINGS, LOGIN_KINDS, TABS, type Drawing } from './drawings';
import { solid, stroke } from './outline';

const markup = (drawing: Drawing) => {
  // The default view trims one unit from each side of the 24 by 24 grid.
  const { view = [1, 1, 22, 22], line = 1.6, color = '#E9E8EB', more = '' } = drawing;
  const { lines, filled, cut, hole, behind, opacity, upsideDown } = drawing;
  // All four parts share one `d`, because shapes cancel out only within the same path: `cut` and
  // `hole` run against the direction of the others.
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
  // `behind` gets width 0 and so keeps its drawn size, while the main path grows by half a line.
  return (
    `<svg width="${width}" height="${height}" viewBox="${view.join(' ')}">` +
    (behind ? `<path d="${solid(behind, 0)}" fill="${color}" fill-opacity=".1"/>` : '') +
    `<path ${attributes.filter(Boolean).join(' ')}/>${more}</svg>`
  );
};

const write = async (file: string, about: string, name: string, drawings: object) => {
  // Single quotes around markup that uses double ones; a single quote in `more` would end the
  // string early.
  const rows = Object.entries<Drawing>({ ...drawings }).map(
    ([key, drawing]) => `'${key}': '${markup(drawing)}',`,
  );
  const table = `// written by scripts/icons, where the drawings are

/** ${about} */
export const ${name} = { ${rows.join('\n')} };
`;
  const text = await format(table, { parser: 'typescript', singleQuote: true, printWidth: 100 });
  fs.writeFileSync(path.join(__dirname, '../../src/ui/icons', file), text);
};

write('icons.ts', 'Every icon of the app, by name.', 'ICONS', DRAWINGS);
write('tabs.ts', 'The tabs of the main screen, by route.', 'TAB_ICONS', TABS);
// `wechat` is the sharing drawing itself, so a change there shows in both tables.
write('login-kinds.ts', 'The ways to log in, round and 40 wide.', 'LOGIN_KINDS', {
  ...LOGIN_KINDS,
  wechat: DRAWINGS.wechat,
});
