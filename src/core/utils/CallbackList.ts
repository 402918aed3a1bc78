import { liveCounts } from "@/engine/events/liveCounts";
import { Curtain, type Rise } from "../features/Curtain";

/** Any function, as far as finding it again in a list is concerned. */
export type Callback = (...args: never) => unknown;

interface Entry<Args extends unknown[]> {
  readonly fn: (...args: Args) => void;
  readonly receiver: unknown;
  readonly since: Rise | undefined;
  removed: boolean;
}

const isHeard = ({ removed, since }: Pick<Entry<[]>, "removed" | "since">) => !removed && !Curtain.hides(since);

/**
 * An ordered set of (function, receiver) pairs that may change while it is walked: a pair added meanwhile waits for
 * the next walk, and a removed one is skipped at once.
 */
export class CallbackList<Args extends unknown[] = []> {
  /** Grows in place, as hundreds of buttons may wait for one event. A removal copies it, so that walking never has to. */
  private entries: Entry<Args>[] = [];

  /** @param isPublic Whether it spreads news of the game, which a feature that is still starting must not hear. */
  constructor(private readonly isPublic = false) {}

  get size(): number {
    return this.entries.length;
  }

  add(fn: (...args: Args) => void, receiver?: unknown): void {
    if (this.find(fn, receiver)) return;
    const since = this.isPublic ? Curtain.rise : undefined;
    this.entries.push({ fn, receiver, since, removed: false });
    liveCounts.listeners++;
  }

  remove(fn: Callback, receiver?: unknown): void {
    const entry = this.find(fn, receiver);
    if (!entry) return;
    entry.removed = true;
    this.entries = this.entries.filter((other) => other !== entry);
    liveCounts.listeners--;
  }

  clear(): void {
    for (const entry of this.entries) entry.removed = true;
    liveCounts.listeners -= this.entries.length;
    this.entries = [];
  }

  forEach(visit: (fn: (...args: Args) => void, receiver: unknown) => void): void {
    const { entries } = this;
    const end = entries.length;
    for (let index = 0; index < end; index++) {
      const entry = entries[index];
      if (entry && isHeard(entry)) visit(entry.fn, entry.receiver);
    }
  }

  /** The same walk with a pause after each pair. */
  *visitEach<Result>(visit: (fn: (...args: Args) => void, receiver: unknown) => Result): Generator<Result> {
    const { entries } = this;
    const end = entries.length;
    for (let index = 0; index < end; index++) {
      const entry = entries[index];
      if (entry && isHeard(entry)) yield visit(entry.fn, entry.receiver);
    }
  }

  private find(fn: Callback, receiver: unknown): Entry<Args> | undefined {
    return this.entries.find((entry) => entry.fn === fn && entry.receiver === receiver);
  }
}
