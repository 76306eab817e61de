import { files } from '@/device/files';

/** Larger files are not kept in the cache. */
const CACHE_LIMIT = 20 * 1024 * 1024;

/**
 * How "{", "<!" and "<h" begin in Base64: an envelope or a web page has come in place of the file. Android
 * does not tell the type of an answer.
 */
const REFUSAL = /^(e[w-z\d+/]|PC[E-H]|P[EG][g-j])/;

const isBinary = (value: unknown): value is Blob => {
  const { size, type } = (value ?? {}) as Partial<Blob>;
  return typeof size === 'number' && typeof type === 'string';
};

/** The bytes as Base64, which is how files are written. */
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

type Place = {
  /** Name in the cache directory. */
  name: string;
  url: string;
  /** What the file is called in the text of a failure. */
  noun: string;
};

/**
 * Puts the file of an answer into the cache. The outcome is the address that shows it, which for a file too
 * large to be kept is its url, or nothing when the answer holds no file.
 */
export const keepFile = async (answer: unknown, { name, url, noun }: Place) => {
  const inner = (answer as { data?: unknown } | undefined)?.data;
  const bytes = [answer, inner].find(isBinary);
  if (!bytes) return undefined;
  try {
    if (!bytes.size) return undefined;
    if (bytes.size > CACHE_LIMIT) return url;
    const base64 = await readBase64(bytes, noun);
    return REFUSAL.test(base64) ? undefined : await files.write(name, base64);
  } finally {
    // a phone keeps the bytes until it is told, or until it tidies up by itself
    (bytes as { close?: () => void }).close?.();
  }
};
