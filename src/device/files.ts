import { File, FileMode, Paths, UploadType } from 'expo-file-system';
import type { Files } from './types/files';

const cached = (name: string) => new File(Paths.cache, name);

/** Deletes the incomplete file if writing fails, for example on a full device. */
const write = (file: File, ...content: Parameters<File['write']>) => {
  try {
    file.write(...content);
  } catch (error) {
    if (file.exists) file.delete();
    throw error;
  }
};

export const files: Files = {
  copy: async (uri, name) => {
    const target = cached(name);
    new File(uri).copySync(target, { overwrite: true });
    return target.uri;
  },
  clear: async prefix => {
    for (const entry of Paths.cache.list()) {
      if (entry.name.startsWith(prefix)) entry.delete();
    }
  },
  find: async name => {
    const file = cached(name);
    return file.exists ? file.uri : undefined;
  },
  write: async (name, base64) => {
    const unfinished = cached(`unfinished-${name}`);
    write(unfinished, base64, { encoding: 'base64' });
    unfinished.moveSync(cached(name), { overwrite: true });
    return cached(name).uri;
  },
  slice: async (uri, start, end, name) => {
    const source = new File(uri).open(FileMode.ReadOnly);
    try {
      source.offset = start;
      const part = cached(name);
      write(part, source.readBytes(end - start));
      return part.uri;
    } finally {
      source.close();
    }
  },
  size: async uri => new File(uri).size,
  read: uri => new File(uri).base64(),
  remove: async uri => {
    if (!uri.startsWith(Paths.cache.uri)) return;
    try {
      new File(uri).delete();
    } catch {
      // ignored: the system empties the cache directory itself
    }
  },
  // React Native reads the file itself when it sends the form
  formPart: async ({ uri, name, type }) => ({ uri, name, type }) as unknown as Blob,
  put: async (uri, address, headers) => {
    const {
      status,
      body,
      headers: responseHeaders,
    } = await new File(uri).upload(address, {
      httpMethod: 'PUT',
      uploadType: UploadType.BINARY_CONTENT,
      sessionType: 'foreground',
      headers,
    });
    return { status, text: body, headers: responseHeaders };
  },
};
