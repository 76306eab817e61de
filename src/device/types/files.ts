/**
 * File on this device, with a "file://" address on a phone and a "blob:" address in the browser.
 */
export type LocalFile = {
  uri: string;
  name: string;
  /** MIME type. */
  type: string;
  /** In bytes; 0 when unknown. */
  size: number;
  width?: number;
  height?: number;
};

/** File as returned by a picker, which may not know all its properties. */
export type PickedFile = { uri: string } & Partial<LocalFile>;

export type PickedPhoto = PickedFile & { width: number; height: number };

export type MediaType = 'photo' | 'video' | 'mixed';

/** Pickers return nothing when the user cancels, and throw when they cannot open. */
export type Pickers = {
  /** Picks up to `limit` items from the photo library; photos by default. */
  photos(limit?: number, mediaType?: MediaType): Promise<PickedPhoto[]>;
  /** Opens the camera. */
  takePhoto(mediaType?: MediaType): Promise<PickedPhoto | undefined>;
  /** Picks one video. iOS converts it to MP4, as its own recordings are QuickTime files. */
  video(): Promise<PickedFile | undefined>;
  /** Picks one document of a MIME type. */
  document(type: string): Promise<PickedFile | undefined>;
};

/**
 * Streams a response into a file in the cache directory. The file gets its final name only when it
 * is complete, and none is created for an error response. With a `body`, the request is a POST.
 */
export type StreamDownload = (
  address: string,
  name: string,
  options: {
    headers?: Readonly<Record<string, string>>;
    body?: string;
    signal: AbortSignal;
    /** Progress from 0 to 1, reported only if the server sends the file size. */
    onProgress?: (part: number) => void;
  },
) => Promise<{ status: number; type: string; uri?: string }>;

export type Region = { x: number; y: number; width: number; height: number };

export type PhotoEdit = {
  /** Area to keep, in pixels of the photo. */
  region?: Region;
  /** Size of the result in pixels. */
  size?: { width: number; height: number };
  /** JPEG quality from 0 to 1; 1 by default. */
  quality?: number;
};

export type HttpAnswer = {
  status: number;
  text: string;
  headers: Readonly<Record<string, string>>;
};

/** File access. The system may empty the cache directory while the app is not running. */
export type Files = {
  /** Copies a file into the cache directory and returns the copy's address. */
  copy(uri: string, name: string): Promise<string>;
  /** Deletes the cached files and folders whose names start with the prefix. */
  clear(prefix: string): Promise<void>;
  /** Address of a file in the cache directory, if it exists. */
  find(name: string): Promise<string | undefined>;
  /** Writes a file into the cache directory. It gets its final name only when it is complete. */
  write(name: string, base64: string): Promise<string>;
  /**
   * Copies the bytes from `start` up to, not including, `end` into a new file in the cache
   * directory.
   */
  slice(uri: string, start: number, end: number, name: string): Promise<string>;
  size(uri: string): Promise<number>;
  /** Reads the whole file as Base64. */
  read(uri: string): Promise<string>;
  /**
   * Deletes a temporary copy made by the app or a picker, if possible. The user's own files are
   * never deleted.
   */
  remove(uri: string): Promise<void>;
  /** File as a part of a multipart form. */
  formPart(file: LocalFile): Promise<Blob>;
  /**
   * Uploads a file with a PUT request, without loading it into memory. Error statuses do not throw.
   */
  put(uri: string, address: string, headers: Record<string, string>): Promise<HttpAnswer>;
};
