import { ChartImageCache, chartKey, isPicture, type ChartRequest } from './chart-cache';

type Entry = {
  id: string;
  request: ChartRequest;
  timestamp: number;
  retryCount: number;
  resolve: (address: string) => void;
  reject: (reason: Error) => void;
};

/** Message from the web page that renders the charts. */
export type ChartMessage =
  | { type: 'ready' }
  | { type: 'chartRendered'; id: string; imageUri: unknown }
  | { type: 'chartError'; id: string; error?: string };

/** Sends a message to the web page that renders the charts. */
type Send = (text: string) => void;

const MAX_RETRIES = 2;
/** Charts rendered at the same time when sequential mode is off. */
const PARALLEL = 2;

const timeoutMs = ({ data }: ChartRequest) => Math.min(5000 + 10 * data.length, 10_000);

/** Queue of charts for the web view that renders them, with timeouts and retries. */
export class ChartRenderQueue {
  readonly cache = new ChartImageCache();
  private waiting: Entry[] = [];
  private readonly running = new Map<
    string,
    { entry: Entry; timer: ReturnType<typeof setTimeout> }
  >();
  private send: Send | undefined;
  private ready = false;
  private sequential = true;
  private lastTime = 0;

  renderChart(request: ChartRequest): Promise<string> {
    const known = this.cache.get(chartKey(request));
    if (known) return Promise.resolve(known);
    return new Promise((resolve, reject) => {
      const timestamp = this.nextTime();
      const id = String(timestamp);
      this.waiting.push({ id, request, timestamp, retryCount: 0, resolve, reject });
      if (this.ready) this.startNext();
    });
  }

  setWebViewRef(send: Send | undefined) {
    this.send = send;
  }

  setWebViewReady(ready: boolean) {
    this.ready = ready;
    if (ready) this.startNext();
  }

  setSequentialMode(sequential: boolean) {
    this.sequential = sequential;
  }

  handleWebViewMessage(message: ChartMessage) {
    if (message.type === 'ready') return this.setWebViewReady(true);
    const entry = this.running.get(message.id)?.entry;
    if (!entry) return;
    if (message.type === 'chartError') {
      return this.fail(entry, message.error || 'Chart rendering failed in WebView');
    }
    if (!isPicture(message.imageUri)) return this.fail(entry, 'Generated imageUri is invalid');
    this.cache.set(chartKey(entry.request), message.imageUri);
    this.end(entry);
    entry.resolve(message.imageUri);
    this.startNext();
  }

  /** Current time, increased where needed, since it also serves as a unique id. */
  private nextTime() {
    this.lastTime = Math.max(Date.now(), this.lastTime + 1);
    return this.lastTime;
  }

  private startNext() {
    const limit = this.sequential ? 1 : PARALLEL;
    while (this.send && this.running.size < limit) {
      if (this.sequential) this.waiting.sort((a, b) => a.timestamp - b.timestamp);
      const entry = this.waiting.shift();
      if (!entry) return;
      this.start(entry, this.send);
    }
  }

  private start(entry: Entry, send: Send) {
    const { id, request } = entry;
    const timeout = timeoutMs(request);
    const expire = () => this.fail(entry, `Chart render timeout after ${timeout}ms`);
    this.running.set(id, { entry, timer: setTimeout(expire, timeout) });
    try {
      send(JSON.stringify({ type: 'renderChart', id, config: request }));
    } catch (error) {
      this.fail(entry, String(error));
    }
  }

  private end({ id }: Entry) {
    clearTimeout(this.running.get(id)?.timer);
    this.running.delete(id);
  }

  private fail(entry: Entry, reason: string) {
    this.end(entry);
    const retryCount = entry.retryCount + 1;
    if (retryCount > MAX_RETRIES) entry.reject(new Error(reason));
    else {
      const id = `${entry.id.replace(/_retry_\d+$/, '')}_retry_${retryCount}`;
      this.waiting.unshift({ ...entry, id, retryCount, timestamp: this.nextTime() });
    }
    this.startNext();
  }
}

export const chartRenderQueue = new ChartRenderQueue();
