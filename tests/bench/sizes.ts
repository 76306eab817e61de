import fs from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Measurement } from './bench';

const filesBelow = (folder: string) =>
  fs
    .readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map(name => path.join(folder, name));

/** Gzipped size of the code in kilobytes. */
const codeSize = (build: string) => {
  const bytes = filesBelow(build)
    .filter(file => /\.(js|hbc)$/.test(file))
    .reduce((total, file) => total + gzipSync(fs.readFileSync(file)).length, 0);
  return `${Math.round(bytes / 1024)} kB`;
};

export const sizes: Measurement = async builds => [
  { label: 'browser code', app: codeSize(builds.production), baseline: codeSize(builds.empty) },
  { label: 'Android code', app: codeSize(builds.android) },
  { label: 'iOS code', app: codeSize(builds.ios) },
];
