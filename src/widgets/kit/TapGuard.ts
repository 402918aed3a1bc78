import { ticker } from "@/engine";

/** Keeps a double tap from sending a request twice. */
export class TapGuard {
  private lastAccepted = Number.NEGATIVE_INFINITY;

  constructor(private readonly pauseMs = 500) {}

  /** Whether the last accepted tap is too recent for another. */
  get waiting(): boolean {
    return ticker.now - this.lastAccepted < this.pauseMs;
  }

  /** Whether this tap counts. One that does starts the pause. */
  accept(): boolean {
    if (this.waiting) return false;
    this.lastAccepted = ticker.now;
    return true;
  }

  /** Ends the pause, as what it waited for has come. */
  release(): void {
    this.lastAccepted = Number.NEGATIVE_INFINITY;
  }
}
