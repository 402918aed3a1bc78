import { afterThisTask } from "../time/inSlices";

const DEFAULT_LIMIT = 8;
/** A request that hangs must fail in the end, or a screen would wait for its group for ever. */
const TIMEOUT_MS = 60_000;

/** Fetches files, no more than `limit` at a time and in the order asked. */
export class FetchQueue {
  limit = DEFAULT_LIMIT;
  private running = 0;
  private isStarting = false;
  private readonly waiting: (() => void)[] = [];

  fetchBytes(url: string): Promise<ArrayBuffer> {
    return this.fetch(url, (response) => response.arrayBuffer());
  }

  fetchText(url: string, init?: RequestInit): Promise<string> {
    return this.fetch(url, (response) => response.text(), init);
  }

  /** For what the browser reads by itself, such as a picture: the bytes need not pass through the page. */
  fetchBlob(url: string): Promise<Blob> {
    return this.fetch(url, (response) => response.blob());
  }

  private async fetch<Body>(url: string, read: (answer: Response) => Promise<Body>, init?: RequestInit): Promise<Body> {
    await new Promise<void>((start) => {
      this.waiting.push(start);
      this.startWaiting();
    });
    try {
      const response = await fetch(url, { ...init, signal: AbortSignal.timeout(TIMEOUT_MS) });
      if (!response.ok) throw new Error(`${url} answered ${response.status}`);
      return await read(response);
    } finally {
      this.running--;
      this.startWaiting();
    }
  }

  /** One request a task: a page that asks for a dozen pictures must not hold up the frame. */
  private startWaiting(): void {
    if (this.isStarting || this.running >= this.limit) return;
    const start = this.waiting.shift();
    if (!start) return;
    this.running++;
    start();
    this.isStarting = true;
    afterThisTask(() => {
      this.isStarting = false;
      this.startWaiting();
    });
  }
}
