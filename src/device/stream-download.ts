import { fetch } from 'expo/fetch';
import { File, FileMode, Paths } from 'expo-file-system';
import { readChunks, startDownload } from './download';
import type { StreamDownload } from './types/files';

/** Writes chunk by chunk, so that large files are never held in memory. */
export const streamDownload: StreamDownload = async (address, name, options) => {
  const { outcome, reader, total } = await startDownload(fetch, address, options);
  if (!reader) return outcome;
  const unfinished = new File(Paths.cache, `unfinished-${name}`);
  try {
    unfinished.create({ overwrite: true });
    const handle = unfinished.open(FileMode.ReadWrite);
    try {
      await readChunks(reader, total, chunk => handle.writeBytes(chunk), options.onProgress);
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
