import { Emitter, ticker } from "@/engine";

const BASE_INTERVAL_MS = 500;
const FASTEST_INTERVAL_MS = 30;
const SLOWEST_INTERVAL_MS = 800;
const LONGEST_RUN_MS = 3000;
/** From this share of the run on, the highlight stops when it reaches its target. */
const END_PHASE = 0.7;

interface Run {
  readonly target: number;
  readonly duration: number;
  readonly startedAt: number;
}

interface MarqueeEvents {
  change: [];
  complete: [];
  /** The highlight has set out for the next slot, and gets there after so many milliseconds. */
  leave: [ms: number];
}

/** Steps a highlight around a ring of slots like a lottery wheel: `change` at each step, `complete` on the target. */
export class MarqueePlugin extends Emitter<MarqueeEvents> {
  /** The number of slots. */
  maxIndex = 0;

  private index = 0;
  private moving = false;
  private course: Run | undefined;
  private baseInterval = BASE_INTERVAL_MS;
  /** From one step to the next. */
  protected interval = BASE_INTERVAL_MS;
  private steppedAt = 0;

  get currIndex(): number {
    return this.index;
  }

  /** Circles at a steady pace until `start` or `stop`. */
  standby(interval = BASE_INTERVAL_MS): void {
    if (this.moving) return;
    this.baseInterval = interval;
    this.move();
  }

  /** Speeds up, slows down and stops on `target`. */
  start(target: number, duration: number, interval = this.baseInterval): void {
    if (this.course) return;
    this.course = { target, duration: Math.min(duration, LONGEST_RUN_MS), startedAt: ticker.now };
    this.baseInterval = interval;
    this.move();
  }

  stop(): void {
    this.moving = false;
    this.course = undefined;
    ticker.remove(this.onTick, this);
  }

  dispose(): void {
    this.stop();
    this.removeAllListeners();
  }

  protected move(): void {
    this.moving = true;
    this.interval = this.baseInterval;
    this.steppedAt = ticker.now;
    ticker.add(this.onTick, this);
    this.emit("change");
  }

  private onTick(): void {
    if (ticker.now - this.steppedAt < this.interval) return;
    this.steppedAt = ticker.now;
    this.index = this.index + 1 < this.maxIndex ? this.index + 1 : 0;
    this.emit("change");
    this.stepped();
  }

  /** Hook: the highlight has moved on. The place to set the next interval, or to stop. */
  protected stepped(): void {
    if (this.course) this.pace(this.course);
  }

  private pace({ target, duration, startedAt }: Run): void {
    const elapsed = ticker.now - startedAt;
    const half = Math.max(Math.floor(duration / 2), 1);
    // A parabola: the base interval at both ends of the run, the fastest in its middle.
    const curve = FASTEST_INTERVAL_MS + (this.baseInterval - FASTEST_INTERVAL_MS) * (elapsed / half - 1) ** 2;
    this.interval = Math.min(curve, SLOWEST_INTERVAL_MS);
    if (elapsed < duration * END_PHASE) return;
    if (this.index === target) {
      this.stop();
      this.emit("complete");
      return;
    }
    const stepsLeft = target > this.index ? target - this.index : this.maxIndex - 1 - this.index + target;
    if (this.interval * stepsLeft > half) this.interval = half / stepsLeft;
  }
}
