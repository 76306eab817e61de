/**
 * Response size in bytes; 0 when unknown. The content length of a compressed response counts the
 * compressed bytes.
 */
export const sizeOf = (headers: Pick<Headers, 'get'>) =>
  headers.get('content-encoding') ? 0 : Number(headers.get('content-length') ?? 0);
