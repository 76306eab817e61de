/** In-memory cache of the help tools. "Clear cache" empties it. */
class CacheFile {
  private readonly entries = new Map<string, unknown>();

  get(key: string) {
    return this.entries.get(key);
  }

  set(key: string, value: unknown) {
    this.entries.set(key, value);
  }

  clear() {
    this.entries.clear();
  }
}

export const cacheFile = new CacheFile();
