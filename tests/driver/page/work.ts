import { resources, slicedJobs } from "@/engine";
import { stopwatch } from "./stopwatch";

let pending = 0;
let started = 0;

const waitingForTask: (() => void)[] = [];
const tasks = new MessageChannel();
tasks.port1.onmessage = () => waitingForTask.shift()?.();

/** Counts a promise as work that the driver waits for before it moves the clock. */
export function track<T>(promise: Promise<T>): Promise<T> {
  pending++;
  noteActivity();
  return promise.finally(() => stopwatch.time(() => pending--));
}

export function noteActivity(): void {
  started++;
}

/** Grows whenever something is sent, received or requested. */
export function activity(): number {
  return started;
}

export function isBusy(): boolean {
  return pending + resources.inFlight + slicedJobs() > 0;
}

const imports = new Map<string, Promise<unknown>>();

/**
 * Loads a chunk unless it is there. Hundreds of features are imported from a handful of chunks, and each time the browser
 * looks through all that the chunk needs.
 */
function importOnce(chunk: string, load: () => Promise<unknown>): Promise<unknown> {
  const loading = imports.get(chunk) ?? track(load());
  imports.set(chunk, loading);
  loading.catch(() => imports.delete(chunk));
  return loading;
}

/** Lets promises and events that are ready run, without the delay of a timer. */
export function nextTask(): Promise<void> {
  return new Promise((resolve) => {
    waitingForTask.push(resolve);
    tasks.port2.postMessage(null);
  });
}

export function trackDownloads(): void {
  const { fetch } = window;
  window.fetch = (...args) => track(fetch(...args));
  // The game waits for its downloads with its clock at rest, so none can be late, however busy the machine.
  AbortSignal.timeout = () => new AbortController().signal;
  for (const method of ["text", "json", "blob", "arrayBuffer"] as const) {
    const read: () => Promise<unknown> = Response.prototype[method];
    Object.assign(Response.prototype, {
      [method](this: Response) {
        return track(read.call(this));
      },
    });
  }
  // A screen whose art had to be fetched opens when its last picture is decoded.
  const { createImageBitmap } = window;
  window.createImageBitmap = (...args: unknown[]) => track(Reflect.apply(createImageBitmap, window, args));
  // A page that reloads itself is not at rest.
  window.addEventListener("beforeunload", noteActivity);
  // The journeys' build passes every `import()` through this.
  Object.assign(globalThis, { importOnce });
}
