import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { ROOT } from './tools';

const PACKAGE = path.join(ROOT, 'node_modules/expo-template-bare-minimum');

/**
 * Packs the template for the native projects. By default Expo would download the template of its
 * latest release.
 */
export const packTemplate = () => {
  const folder = path.join(ROOT, 'build/template');
  fs.rmSync(folder, { recursive: true, force: true });
  fs.mkdirSync(folder, { recursive: true });
  const pack = ['pack', PACKAGE, '--pack-destination', folder, '--silent', '--ignore-scripts'];
  return path.join(folder, execFileSync('npm', pack, { encoding: 'utf8' }).trim());
};
