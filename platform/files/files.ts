export type StoredFile = { bytes: Uint8Array<ArrayBuffer>; type: string };

/** Pictures of the file service are known by this folder in their address. */
export const PICTURES = '/web-images';

/** What was uploaded, by the path of its address. */
export class Files {
  private readonly stored = new Map<string, () => StoredFile>();

  /** Drawn pictures are drawn when first asked for. */
  put(path: string, file: StoredFile | (() => StoredFile)) {
    let known = typeof file === 'function' ? undefined : file;
    this.stored.set(path, () => (known ??= typeof file === 'function' ? file() : file));
  }

  /** By whole address or by path. */
  find(address: string) {
    try {
      return this.stored.get(decodeURI(new URL(address, 'http://localhost').pathname))?.();
    } catch {
      return undefined;
    }
  }
}
