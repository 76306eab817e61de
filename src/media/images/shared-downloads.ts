import { MinioImageCancelledError } from './cancelled';

/** Handle of one component that uses an image. */
export type PictureHandle = {
  /** Resolves to the address to display. */
  promise: Promise<string>;
  /** Call it on unmount. Once all handles are released, the download is cancelled. */
  release: () => void;
};

type Load = (url: string, signal: AbortSignal) => Promise<string>;

class Download {
  /** Number of unreleased handles. */
  users = 0;
  readonly controller = new AbortController();
  settle!: (outcome: Promise<string>) => void;
  readonly promise = new Promise<string>(resolve => (this.settle = resolve));

  constructor(readonly url: string) {
    // avoids an unhandled rejection if all handles were released
    this.promise.catch(() => {});
  }
}

/**
 * Downloads each image once, no matter how many components use it, and limits parallel downloads. If an
 * image is requested again after it was cancelled, a new download starts, even if the old one has not ended.
 */
export class SharedDownloads {
  private readonly current = new Map<string, Download>();
  private readonly waiting: Download[] = [];
  private running = 0;

  constructor(
    private readonly load: Load,
    private readonly limit = 5,
  ) {}

  acquire(url: string): PictureHandle {
    const download = this.current.get(url) ?? new Download(url);
    download.users += 1;
    if (!this.current.has(url)) {
      this.current.set(url, download);
      this.waiting.push(download);
      this.startNext();
    }
    let held = true;
    return {
      promise: download.promise,
      release: () => {
        if (held) this.leave(download);
        held = false;
      },
    };
  }

  private leave(download: Download) {
    download.users -= 1;
    if (download.users) return;
    download.controller.abort();
    this.forget(download);
  }

  private forget(download: Download) {
    if (this.current.get(download.url) === download) this.current.delete(download.url);
  }

  private startNext() {
    while (this.running < this.limit) {
      const download = this.waiting.shift();
      if (!download) return;
      if (download.users) this.start(download);
      else download.settle(Promise.reject(new MinioImageCancelledError()));
    }
  }

  private start(download: Download) {
    this.running += 1;
    const outcome = this.load(download.url, download.controller.signal);
    const ended = () => {
      this.running -= 1;
      this.forget(download);
      this.startNext();
    };
    outcome.then(ended, ended);
    download.settle(outcome);
  }
}
