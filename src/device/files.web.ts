import { readBase64 } from './read-base64.web';
import type { Files } from './types/files';

const STORE = 'files';

const resultOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const open = () => {
  const opening = window.indexedDB.open('cache', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  return resultOf(opening);
};

let opened: Promise<IDBDatabase> | undefined;

/** Object store that replaces the cache directory. Writes are atomic. */
const cache = async (mode: IDBTransactionMode) =>
  (await (opened ??= open())).transaction(STORE, mode).objectStore(STORE);

/** Object URLs of the cached files, by file name. */
const addresses = new Map<string, string>();

const createAddress = (name: string, bytes: Blob) => {
  const address = URL.createObjectURL(bytes);
  addresses.set(name, address);
  return address;
};

const bytesOf = async (uri: string) => (await fetch(uri)).blob();

export const files: Files = {
  copy: async uri => URL.createObjectURL(await bytesOf(uri)),
  clear: async prefix => {
    for (const [name, address] of addresses) {
      if (!name.startsWith(prefix)) continue;
      URL.revokeObjectURL(address);
      addresses.delete(name);
    }
    await resultOf((await cache('readwrite')).delete(IDBKeyRange.bound(prefix, `${prefix}\uffff`)));
  },
  find: async name => {
    const known = addresses.get(name);
    if (known) return known;
    const bytes: Blob | undefined = await resultOf((await cache('readonly')).get(name));
    return bytes && createAddress(name, bytes);
  },
  write: async (name, base64) => {
    const bytes = await bytesOf(`data:application/octet-stream;base64,${base64}`);
    await resultOf((await cache('readwrite')).put(bytes, name));
    return createAddress(name, bytes);
  },
  slice: async (uri, start, end) => URL.createObjectURL((await bytesOf(uri)).slice(start, end)),
  size: async uri => (await bytesOf(uri)).size,
  read: async uri => readBase64(await bytesOf(uri)),
  remove: async uri => URL.revokeObjectURL(uri),
  formPart: async ({ uri, name, type }) => new File([await bytesOf(uri)], name, { type }),
  put: async (uri, address, headers) => {
    const answer = await fetch(address, { method: 'PUT', headers, body: await bytesOf(uri) });
    return {
      status: answer.status,
      text: await answer.text(),
      headers: Object.fromEntries(answer.headers),
    };
  },
};
