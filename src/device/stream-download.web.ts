import { sizeOf } from './content-size';
import { files } from './files';
import { readBase64 } from './read-base64.web';
import type { StreamDownload } from './types';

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
  const parts: BlobPart[] = [];
  let received = 0;
  const reader = answer.body.getReader();
  for (;;) {
    const { done, value } = await reader.read();
    if (done) break;
    parts.push(value);
    received += value.length;
    if (total) onProgress?.(received / total);
  }
  if (!received || (total && received !== total)) throw new Error('The download is incomplete');
  return { ...outcome, uri: await files.write(name, await readBase64(new Blob(parts, { type }))) };
};
