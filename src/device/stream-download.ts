import { fetch } from 'expo/fetch';
import { File, FileMode, Paths } from 'expo-file-system';
import { readChunks, startDownload } from './download';
import type { StreamDownload } from './types/files';

/** Longest pause of a connection. On iOS, `fetch` itself would wait forever. */
const SILENCE_MS = 60_000;

type Options = Parameters<StreamDownload>[2];

/** Writes chunk by chunk, so that large files are never held in memory. */
const download = async (address: string, name: string, options: Options, onChunk: () => void) => {
  const { outcome, reader, total } = await startDownload(fetch, address, options);
  if (!reader) return outcome;
  const unfinished = new File(Paths.cache, `unfinished-${name}`);
  try {
    unfinished.create({ overwrite: true });
    const handle = unfinished.open(FileMode.ReadWrite);
    try {
      const write = (chunk: Uint8Array<ArrayBuffer>) => {
        onChunk();
        handle.writeBytes(chunk);
      };
      await readChunks(reader, total, write, options.onProgress);
    } finally {
      handle.close();
    }
    unfinished.moveSync(new File(Paths.cache, name), { overwrite: true });
    return { ...outcome, uri: new File(Paths.cache, name).uri };
  } catch (error) {
    // otherwise the rest of the response would be buffered in memory
    void reader.cancel().catch(() => undefined);
    // a new File object, as moveSync changes the address of `unfinished`
    const left = new File(Paths.cache, `unfinished-${name}`);
    if (left.exists) left.delete();
    throw error;
  }
};

export const streamDownload: StreamDownload = async (address, name, options) => {
  const silence = new AbortController();
  const signal = AbortSignal.any([options.signal, silence.signal]);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expectMore = () => {
    clearTimeout(timer);
    timer = setTimeout(() => silence.abort(), SILENCE_MS);
  };
  expectMore();
  try {
    return await download(address, name, { ...options, signal }, expectMore);
  } finally {
    clearTimeout(timer);
  }
};
