import { fetch } from 'expo/fetch';
import { File, FileMode, Paths } from 'expo-file-system';
import { sizeOf } from './content-size';
import type { StreamDownload } from './types';

/** Writes chunk by chunk, so that large files are never held in memory. */
export const streamDownload: StreamDownload = async (address, name, options) => {
  const { headers, body, signal, onProgress } = options;
  const method = body === undefined ? 'GET' : 'POST';
  const answer = await fetch(address, { method, headers, body, signal });
  const type = answer.headers.get('content-type') ?? '';
  const outcome = { status: answer.status, type };
  if (!answer.ok || /json/i.test(type) || !answer.body) {
    await answer.body?.cancel();
    return outcome;
  }

  const total = sizeOf(answer.headers);
  const reader = answer.body.getReader();
  const unfinished = new File(Paths.cache, `unfinished-${name}`);
  try {
    unfinished.create({ overwrite: true });
    const handle = unfinished.open(FileMode.ReadWrite);
    let received = 0;
    try {
      for (;;) {
        const { done, value } = await reader.read();
        if (done) break;
        handle.writeBytes(value);
        received += value.length;
        if (total) onProgress?.(received / total);
      }
    } finally {
      handle.close();
    }
    if (!received || (total && received !== total)) throw new Error('The download is incomplete');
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
