export type StoredFile = { bytes: Uint8Array<ArrayBuffer>; type: string };

/** Folder of the file service's images, by which the app recognises their addresses. */
export const PICTURES = '/web-images';

/** Stored files by path. */
export class Files {
  private readonly stored = new Map<string, () => StoredFile>();

  /** Stores a file, or a function that generates it on the first request. */
  put(path: string, file: StoredFile | (() => StoredFile)) {
    let known = typeof file === 'function' ? undefined : file;
    this.stored.set(path, () => (known ??= typeof file === 'function' ? file() : file));
  }

  /** Finds a file by its URL or path. */
  find(address: string) {
    try {
      return this.stored.get(decodeURI(new URL(address, 'http://localhost').pathname))?.();
    } catch {
      return undefined;
    }
  }
}
