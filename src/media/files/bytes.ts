/** Larger files are not kept in the cache. */
export const CACHE_LIMIT = 20 * 1024 * 1024;

const isBinary = (value: unknown): value is Blob => {
  const { size, type } = (value ?? {}) as Partial<Blob>;
  return typeof size === 'number' && typeof type === 'string';
};

/** The file in an answer. An envelope or a web page in its place is a failure. */
export const bytesOf = (answer: unknown) => {
  const inner = (answer as { data?: unknown } | undefined)?.data;
  const bytes = [answer, inner].find(isBinary);
  return bytes && !/json|html/i.test(bytes.type) ? bytes : undefined;
};

/** The bytes as Base64, which is how files are written. */
export const readBase64 = (bytes: Blob, failed: string, unreadable: string) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onerror = () => reject(new Error(failed));
    reader.onload = () => {
      if (typeof reader.result !== 'string') return reject(new Error(unreadable));
      const comma = reader.result.indexOf(',');
      resolve(comma < 0 ? '' : reader.result.slice(comma + 1));
    };
    reader.readAsDataURL(bytes);
  });
