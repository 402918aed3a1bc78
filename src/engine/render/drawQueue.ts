import { guarded } from "../events/guarded";

/**
 * Work that only matters to the picture, or needs a canvas or the GPU, waits here for the next draw. So it is done once
 * however many ticks ask for it, and never where nothing draws.
 */
class DrawQueue {
  readonly #jobs = new Set<() => void>();
  readonly #everyDraw = new Set<() => void>();

  /** Runs the job once before the next draw; adding the same function again meanwhile does nothing. */
  add(job: () => void): void {
    this.#jobs.add(job);
  }

  remove(job: () => void): void {
    this.#jobs.delete(job);
  }

  /** Runs the hook before every draw, ahead of the one-off jobs. Answers the function that ends this. */
  beforeEveryDraw(hook: () => void): () => void {
    this.#everyDraw.add(hook);
    return () => void this.#everyDraw.delete(hook);
  }

  flush(): void {
    for (const hook of this.#everyDraw) guarded(hook);
    for (const job of this.#jobs) {
      this.#jobs.delete(job);
      guarded(job);
    }
  }
}

export const drawQueue = /* @__PURE__ */ new DrawQueue();
