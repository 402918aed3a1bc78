import { guarded, reportFailure } from "../events/guarded";

export const TICKS_PER_SECOND = 60;
export const TICK_MS = 1000 / TICKS_PER_SECOND;

/** After a longer stall the ticks beyond this are dropped, or catching up would cause the next stall. */
const MAX_CATCH_UP_TICKS = 15;
/** Animation frames jitter. Running a tick this early keeps a 60 Hz screen at exactly one tick a frame. */
const JITTER_MS = 2;
/** Sums of `TICK_MS` are not exact: sixty of them must still count as a second. */
export const ROUNDING_MS = 1e-4;

export type FrameCallback = (deltaMs: number) => void;
export type Cancel = () => void;

interface FrameEntry {
  readonly callback: FrameCallback;
  readonly receiver: unknown;
}

interface Timer {
  dueAt: number;
  /** The first frame in which it may fire. */
  readonly frame: number;
  readonly period: number | null;
  readonly callback: () => void;
}

/** Runs all logic in fixed ticks, apart from drawing. Each tick fires the due timers, then the frame callbacks. */
export class Ticker {
  #now = 0;
  #unspentMs = 0;
  /** Counts the times that the browser has let the game run. Every stepped tick is one. */
  #frame = 0;
  #wallClock: () => number = () => Date.now();
  #wallOffset = 0;
  /** The wall clock's reading when the ticker was paused; null while it runs. */
  #pausedAt: number | null = null;
  readonly #entries = new Set<FrameEntry>();
  readonly #entriesByCallback = new Map<FrameCallback, Map<unknown, FrameEntry>>();
  readonly #timers = new Set<Timer>();
  readonly #lastJobs = new Set<() => void>();

  /** Milliseconds on the frame clock, which starts at 0 and moves only with ticks. */
  get now(): number {
    return this.#now;
  }

  get paused(): boolean {
    return this.#pausedAt !== null;
  }

  get frameCallbackCount(): number {
    return this.#entries.size;
  }

  get timerCount(): number {
    return this.#timers.size;
  }

  /** Epoch milliseconds. Stands still while the ticker is paused, and moves on with `step`. */
  wallTime(): number {
    return Math.round((this.#pausedAt ?? this.#wallClock()) + this.#wallOffset);
  }

  /** Puts another epoch clock behind `wallTime`. */
  setWallClock(clock: () => number): void {
    this.#wallClock = clock;
    this.#wallOffset = 0;
    if (this.paused) this.#pausedAt = clock();
  }

  /** Calls back on every tick from the next on. Adding the same function and receiver twice does nothing. */
  add(callback: FrameCallback, receiver?: unknown): void {
    const byReceiver = this.#entriesByCallback.get(callback) ?? new Map<unknown, FrameEntry>();
    if (byReceiver.has(receiver)) return;
    const entry = { callback, receiver };
    this.#entriesByCallback.set(callback, byReceiver.set(receiver, entry));
    this.#entries.add(entry);
  }

  remove(callback: FrameCallback, receiver?: unknown): void {
    const byReceiver = this.#entriesByCallback.get(callback);
    const entry = byReceiver?.get(receiver);
    if (!byReceiver || !entry) return;
    this.#entries.delete(entry);
    byReceiver.delete(receiver);
    if (byReceiver.size === 0) this.#entriesByCallback.delete(callback);
  }

  /** Calls back once, on the first tick that is at least `ms` away. */
  after(ms: number, callback: () => void): Cancel {
    return this.#schedule({ dueAt: this.#now + ms, frame: 0, period: null, callback });
  }

  /**
   * Like `after`, but a frame later, for what a touch keeps going: by then the browser has told whether the finger left
   * during a stall.
   */
  afterInput(ms: number, callback: () => void): Cancel {
    let cancel = this.after(ms, () => {
      cancel = this.#schedule({ dueAt: this.#now, frame: this.#frame + 1, period: null, callback });
    });
    return () => cancel();
  }

  /** Calls back every `ms` without drifting, at most once a tick; beats missed in a stall are skipped. */
  every(ms: number, callback: () => void): Cancel {
    return this.#schedule({ dueAt: this.#now + ms, frame: 0, period: Math.max(ms, TICK_MS), callback });
  }

  /** Calls back once, when all else in this tick (or the next) has run. Asking again meanwhile does nothing. */
  afterTick(job: () => void): void {
    this.#lastJobs.add(job);
  }

  /** Runs `ms` worth of ticks at once, paused or not, and moves the wall clock along. Draws nothing. */
  step(ms: number = TICK_MS): void {
    const wallTarget = this.#wallOffset + ms;
    this.#unspentMs = Math.max(this.#unspentMs, 0) + ms;
    while (this.#unspentMs >= TICK_MS - ROUNDING_MS) {
      this.#unspentMs -= TICK_MS;
      this.#wallOffset = wallTarget - this.#unspentMs;
      this.#frame++;
      this.#tick();
    }
    this.#wallOffset = wallTarget;
  }

  /**
   * Accounts for real time that has passed, and answers how many ticks that took. The frame clock also covers the
   * ticks dropped after a stall, so timers and tweens stay on time.
   */
  advance(elapsedMs: number): number {
    if (this.paused) return 0;
    this.#frame++;
    this.#unspentMs += elapsedMs;
    const owed = Math.max(0, Math.floor((this.#unspentMs + JITTER_MS) / TICK_MS));
    const ticks = Math.min(owed, MAX_CATCH_UP_TICKS);
    this.#unspentMs -= owed * TICK_MS;
    this.#now += (owed - ticks) * TICK_MS;
    for (let done = 0; done < ticks; done++) this.#tick();
    return ticks;
  }

  /** Detaches both clocks from real time: from here on only `step` moves them. */
  pause(): void {
    this.#pausedAt ??= this.#wallClock();
    this.#unspentMs = 0;
  }

  resume(): void {
    if (this.#pausedAt === null) return;
    this.#wallOffset -= this.#wallClock() - this.#pausedAt;
    this.#pausedAt = null;
  }

  #schedule(timer: Timer): Cancel {
    this.#timers.add(timer);
    return () => void this.#timers.delete(timer);
  }

  #tick(): void {
    this.#now += TICK_MS;
    const entries = [...this.#entries];
    this.#fireTimers();
    for (const entry of entries) {
      if (!this.#entries.has(entry)) continue;
      try {
        entry.callback.call(entry.receiver, TICK_MS);
      } catch (error) {
        reportFailure(error);
      }
    }
    for (const job of [...this.#lastJobs]) {
      this.#lastJobs.delete(job);
      guarded(job);
    }
  }

  #fireTimers(): void {
    const limit = this.#now + ROUNDING_MS;
    const due: Timer[] = [];
    for (const timer of this.#timers) {
      if (timer.dueAt <= limit && timer.frame <= this.#frame) due.push(timer);
    }
    for (const timer of due.sort((a, b) => a.dueAt - b.dueAt)) {
      if (!this.#timers.has(timer)) continue;
      if (timer.period === null) this.#timers.delete(timer);
      else timer.dueAt += timer.period * (Math.floor((limit - timer.dueAt) / timer.period) + 1);
      guarded(timer.callback);
    }
  }
}

/** The one ticker behind all time in the client. */
export const ticker = /* @__PURE__ */ new Ticker();
