/** Bytes that an answer will hold; 0 when unknown. Of a compressed one the header counts what travels, not what arrives. */
export const sizeOf = (headers: Pick<Headers, 'get'>) =>
  headers.get('content-encoding') ? 0 : Number(headers.get('content-length') ?? 0);
