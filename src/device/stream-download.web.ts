import { readChunks, startDownload } from './download';
import { files } from './files';
import { readBase64 } from './read-base64.web';
import type { StreamDownload } from './types/files';

export const streamDownload: StreamDownload = async (address, name, options) => {
  const { outcome, reader, total } = await startDownload(fetch, address, options);
  if (!reader) return outcome;
  const parts: BlobPart[] = [];
  await readChunks(reader, total, chunk => parts.push(chunk), options.onProgress);
  const content = await readBase64(new Blob(parts, { type: outcome.type }));
  return { ...outcome, uri: await files.write(name, content) };
};
