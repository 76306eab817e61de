import { fetch } from 'expo/fetch';
import { File, FileMode, Paths } from 'expo-file-system';
import { readChunks, startDownload } from './download';
import type { StreamDownload } from './types/files';

/** Longest pause between two chunks. On iOS, `fetch` itself would wait forever. */
const SILENCE_MS = 60_000;

/** Writes chunk by chunk, so that large files are never held in memory. */
export const streamDownload: StreamDownload = async (address, name, options) => {
  const failure = new AbortController();
  const signal = AbortSignal.any([options.signal, failure.signal]);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const awaitNextChunk = () => {
    clearTimeout(timer);
    timer = setTimeout(() => failure.abort(), SILENCE_MS);
  };
  try {
    awaitNextChunk();
    const { outcome, reader, total } = await startDownload(fetch, address, { ...options, signal });
    if (!reader) return outcome;
    const unfinished = new File(Paths.cache, `unfinished-${name}`);
    unfinished.create({ overwrite: true });
    const handle = unfinished.open(FileMode.ReadWrite);
    const write = (chunk: Uint8Array<ArrayBuffer>) => {
      awaitNextChunk();
      handle.writeBytes(chunk);
    };
    try {
      await readChunks(reader, total, write, options.onProgress);
    } finally {
      handle.close();
    }
    unfinished.moveSync(new File(Paths.cache, name), { overwrite: true });
    return { ...outcome, uri: new File(Paths.cache, name).uri };
  } catch (error) {
    // otherwise the rest would still be downloaded, for example when the device is full
    failure.abort();
    // a new File object, as moveSync changes the address of `unfinished`
    const left = new File(Paths.cache, `unfinished-${name}`);
    if (left.exists) left.delete();
    throw error;
  } finally {
    clearTimeout(timer);
  }
};
