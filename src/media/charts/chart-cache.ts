import { simpleHash } from '@/core/formats/hash';

export type ChartRequest = {
  data: readonly number[];
  width: number;
  height: number;
  backgroundColor: string;
};

const PREFIX = 'chart_data_';
const EXPIRY_MS = 120_000;
const MAX_SIZE = 100;

/** Single half-transparent blue pixel, which the web view exports before it has drawn anything. */
const BLANK =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNgYPhfDwACggF/yWU3jgAAAABJRU5ErkJggg==';

export const isPicture = (address: unknown): address is string =>
  typeof address === 'string' &&
  address.startsWith('data:image/') &&
  address.length >= 100 &&
  !address.includes(BLANK);

const describe = (data: readonly number[]) =>
  data.length ? [data.length, simpleHash(data.join(',')), data[0], data.at(-1)].join('_') : 'empty';

/** Cache key of a request, built from its size, background and data. */
export const chartKey = ({ data, width, height, backgroundColor }: ChartRequest) => {
  const colour = backgroundColor.replace(/[^a-z\d]/gi, '');
  return `${PREFIX}w${width}_h${height}_bg${colour}_${describe(data)}`;
};

/** In-memory cache of rendered charts, which expire after two minutes. */
export class ChartImageCache {
  private readonly memoryCache = new Map<string, { address: string; time: number }>();

  get(key: string) {
    const known = this.memoryCache.get(key);
    if (known && Date.now() - known.time < EXPIRY_MS) return known.address;
    this.memoryCache.delete(key);
    return undefined;
  }

  set(key: string, address: string) {
    if (!isPicture(address)) return;
    const now = Date.now();
    for (const [old, { time }] of this.memoryCache) {
      if (now - time >= EXPIRY_MS) this.memoryCache.delete(old);
    }
    const [oldest] = this.memoryCache.keys();
    if (this.memoryCache.size >= MAX_SIZE && oldest !== undefined) this.memoryCache.delete(oldest);
    this.memoryCache.set(key, { address, time: now });
  }

  clear() {
    this.memoryCache.clear();
  }

  getStats() {
    return { memorySize: this.memoryCache.size, maxSize: MAX_SIZE };
  }
}
