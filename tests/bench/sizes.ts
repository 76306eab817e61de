import fs from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Measurement } from './bench';

const filesBelow = (folder: string) =>
  fs
    .readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map(name => path.join(folder, name));

/** Kilobytes of code as they travel: compressed. */
const codeSize = (build: string) => {
  const bytes = filesBelow(build)
    .filter(file => /\.(js|hbc)$/.test(file))
    .reduce((total, file) => total + gzipSync(fs.readFileSync(file)).length, 0);
  return `${Math.round(bytes / 1024)} kB`;
};

export const sizes: Measurement = async builds => [
  { what: 'browser code', app: codeSize(builds.production), bare: codeSize(builds.empty) },
  { what: 'Android code', app: codeSize(builds.android) },
  { what: 'iOS code', app: codeSize(builds.ios) },
];
