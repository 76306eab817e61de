import { spawn, type ChildProcess } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

export const ROOT = path.join(__dirname, '..');

type Outcome = { passed: boolean; output: string };

type Options = {
  folder?: string;
  env?: Readonly<Record<string, string>>;
  /** Prints the output immediately instead of only returning it. */
  live?: boolean;
};

const running = new Set<ChildProcess>();
process.on('exit', () => running.forEach(child => child.kill()));

/** Runs the binary of an installed package. It is stopped when this process exits. */
export const runTool = (name: string, args: readonly string[], options: Options = {}) =>
  new Promise<Outcome>((resolve, reject) => {
    const { folder = ROOT, env, live } = options;
    const child = spawn(path.join(ROOT, 'node_modules/.bin', name), args, {
      cwd: folder,
      stdio: live ? 'inherit' : ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...env },
    });
    running.add(child);
    const output: Buffer[] = [];
    child.stdout?.on('data', (part: Buffer) => output.push(part));
    child.stderr?.on('data', (part: Buffer) => output.push(part));
    child.on('error', reject);
    child.on('close', code => {
      running.delete(child);
      resolve({ passed: code === 0, output: Buffer.concat(output).toString() });
    });
  });

const DAY_MS = 24 * 3600_000;

/** Deletes entries of a build or result folder that have not been modified for a day. */
export const removeUnused = (folder: string) => {
  for (const name of fs.readdirSync(folder)) {
    const full = path.join(folder, name);
    const { mtimeMs } = fs.statSync(full, { throwIfNoEntry: false }) ?? { mtimeMs: Date.now() };
    if (Date.now() - mtimeMs > DAY_MS) fs.rmSync(full, { recursive: true, force: true });
  }
};
