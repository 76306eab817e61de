/** Writes the icon tables of the app from the drawings in src/assets/icons: `npm run icons`. */
import fs from 'node:fs';
import path from 'node:path';
import { format, resolveConfig } from 'prettier';

const DRAWINGS = path.join(__dirname, '../src/assets/icons');
const TABLES = path.join(__dirname, '../src/ui/icons');

/**
 * Sorted by file name, so the written table keeps one order on every machine. Line breaks go
 * together with the spaces around them, so a drawing must not rely on one to separate two
 * attributes.
 */
const read = (folder: string) =>
  fs
    .readdirSync(path.join(DRAWINGS, folder))
    .sort()
    .map(file => {
      const markup = fs.readFileSync(path.join(DRAWINGS, folder, file), 'utf8');
      const short = markup
        .replace(' xmlns="http://www.w3.org/2000/svg"', '')
        .replace(/\s*\n\s*/g, '');
      // The markup lands between single quotes and must contain none itself.
      return `'${path.parse(file).name}': '${short}',`;
    });

const write = async (folder: string, file: string, name: string, about: string) => {
  const table = `// written by scripts/icons.ts from src/assets/icons/${folder}

/** ${about} */
export const ${name} = { ${read(folder).join('\n')} };
`;
  const to = path.join(TABLES, file);
  // The formatting rules are looked up for the target file, and the parser is named outright.
  fs.writeFileSync(to, await format(table, { ...(await resolveConfig(to)), parser: 'typescript' }));
};

// The three tables are separate files, so none waits for another.
write('app', 'icons.ts', 'ICONS', 'Every icon of the app, by name.');
write('tabs', 'tabs.ts', 'TAB_ICONS', 'The tabs of the main screen, by route.');
write('login', 'login-kinds.ts', 'LOGIN_KINDS', 'The ways to log in, round and 40 wide.');
