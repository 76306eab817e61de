import { fetch } from 'expo/fetch';
import { File, FileMode, Paths } from 'expo-file-system';
import { sizeOf } from './content-size';
import type { StreamDownload } from './types';

/** Nothing of a large file is held in memory. */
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
    if (!received || (total && received !== total)) throw new Error('The file is not whole');
    unfinished.moveSync(new File(Paths.cache, name), { overwrite: true });
    return { ...outcome, uri: new File(Paths.cache, name).uri };
  } catch (error) {
    // on a full device the rest would go on arriving, into memory
    void reader.cancel().catch(() => undefined);
    // a file that was moved lies elsewhere
    const left = new File(Paths.cache, `unfinished-${name}`);
    if (left.exists) left.delete();
    throw error;
  }
};
