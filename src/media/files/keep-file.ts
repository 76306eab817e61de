import { files } from '@/device/files';

/** Largest file that is cached, in bytes. */
const CACHE_LIMIT = 20 * 1024 * 1024;

/**
 * Matches Base64 text that starts with "{", "<!", "<h" or "<H": the server sent a JSON error or a web page instead
 * of the file. The content type can't be used, since Android doesn't provide it.
 */
const ERROR_RESPONSE = /^(e[w-z\d+/]|PC[E-H]|P[EG][g-j])/;

const isBinary = (value: unknown): value is Blob => {
  const { size, type } = (value ?? {}) as Partial<Blob>;
  return typeof size === 'number' && typeof type === 'string';
};

const readBase64 = (bytes: Blob, noun: string) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onerror = () => reject(new Error(`${noun}二进制读取失败`));
    reader.onload = () => {
      if (typeof reader.result !== 'string') return reject(new Error(`${noun}二进制转换失败`));
      const comma = reader.result.indexOf(',');
      resolve(comma < 0 ? '' : reader.result.slice(comma + 1));
    };
    reader.readAsDataURL(bytes);
  });

type Target = {
  /** File name in the cache directory. */
  name: string;
  url: string;
  /** Kind of file, for error messages. */
  noun: string;
};

/**
 * Writes the file from a response to the cache. Returns the address of the cached file, the original URL if
 * the file is too large, or `undefined` if the response holds no file.
 */
export const keepFile = async (response: unknown, { name, url, noun }: Target) => {
  const inner = (response as { data?: unknown } | undefined)?.data;
  const bytes = [response, inner].find(isBinary);
  if (!bytes) return undefined;
  try {
    if (!bytes.size) return undefined;
    if (bytes.size > CACHE_LIMIT) return url;
    const base64 = await readBase64(bytes, noun);
    return ERROR_RESPONSE.test(base64) ? undefined : await files.write(name, base64);
  } finally {
    // on phones, a blob stays in memory until it is closed or garbage collected
    (bytes as { close?: () => void }).close?.();
  }
};
