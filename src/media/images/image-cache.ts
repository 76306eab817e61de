/** In-memory LRU cache of image addresses, by URL. */
export class ImageCache {
  static readonly MAX_SIZE = 100;
  private readonly cache = new Map<string, string>();

  get(url: string) {
    const address = this.cache.get(url);
    if (address !== undefined) this.set(url, address);
    return address;
  }

  set(url: string, address: string) {
    this.cache.delete(url);
    const [oldest] = this.cache.keys();
    if (this.cache.size >= ImageCache.MAX_SIZE && oldest !== undefined) this.cache.delete(oldest);
    this.cache.set(url, address);
  }

  delete(url: string) {
    this.cache.delete(url);
  }

  clear() {
    this.cache.clear();
  }
}

export const imageCache = new ImageCache();
