import type { StreamDownload } from './types/files';

type Options = Parameters<StreamDownload>[2];

type Fetch = (
  address: string,
  init: Pick<Options, 'headers' | 'body' | 'signal'> & { method: string },
) => Promise<Pick<Response, 'ok' | 'status' | 'headers' | 'body'>>;

/**
 * Response size in bytes; 0 when unknown. The content length of a compressed response counts the
 * compressed bytes.
 */
const sizeOf = (headers: Headers) =>
  headers.get('content-encoding') ? 0 : Number(headers.get('content-length') ?? 0);

/** Requests a file. `reader` is undefined for an error response. */
export const startDownload = async (fetch: Fetch, address: string, options: Options) => {
  const { headers, body, signal } = options;
  const method = body === undefined ? 'GET' : 'POST';
  const response = await fetch(address, { method, headers, body, signal });
  const type = response.headers.get('content-type') ?? '';
  const outcome = { status: response.status, type };
  if (!response.ok || /json/i.test(type) || !response.body) {
    await response.body?.cancel();
    return { outcome };
  }
  return { outcome, reader: response.body.getReader(), total: sizeOf(response.headers) };
};

/** Passes a file to `write` chunk by chunk. Throws if it is empty or incomplete. */
export const readChunks = async (
  reader: ReadableStreamDefaultReader<Uint8Array<ArrayBuffer>>,
  total: number,
  write: (chunk: Uint8Array<ArrayBuffer>) => void,
  onProgress: Options['onProgress'],
) => {
  let received = 0;
  for (;;) {
    const { done, value } = await reader.read();
    if (done) break;
    write(value);
    received += value.length;
    if (total) onProgress?.(received / total);
  }
  if (!received || (total && received !== total)) throw new Error('The download is incomplete');
};
