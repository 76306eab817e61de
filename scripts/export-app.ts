import fs from 'node:fs';
import path from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { Problem } from './problem';
import { ROOT, runTool } from './tools';

/** First line of a build log that contains an error message. */
const findError = (log: string) =>
  stripVTControlCharacters(log)
    .split('\n')
    .find(line => /error:|unable to resolve|cannot find/i.test(line) && !/Expo config/.test(line))
    ?.trim()
    .replace(/^(\w*Error: )+|:$/g, '')
    .replaceAll(`${ROOT}/`, '');

type Options = {
  /** Includes developer pages, such as the gallery, and opens any route by its address. */
  development?: boolean;
  sourceMaps?: boolean;
  project?: string;
};

export const exportApp = async (
  system: 'web' | 'android' | 'ios',
  folder: string,
  { development = false, sourceMaps = false, project = ROOT }: Options = {},
) => {
  const args = ['export', '-p', system, '--output-dir', folder];
  const { passed, output } = await runTool('expo', sourceMaps ? [...args, '--source-maps'] : args, {
    folder: project,
    env: { CI: '1', EXPO_PUBLIC_DEVELOPMENT: development ? '1' : '' },
  });
  if (passed) return;
  const log = `${folder}.log`;
  fs.writeFileSync(log, output);
  throw new Problem(
    `The app could not be built for ${system}: ${findError(output) ?? 'unknown error'} (full log: ${path.relative(ROOT, log)})`,
  );
};
