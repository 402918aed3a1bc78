import { GApp } from "../GApp";

export interface BatchPace {
  /** Milliseconds between two flushes. */
  period: number;
  /** The most ids that one flush takes. */
  limit?: number;
}

/** Gathers ids and hands them on together, at a fixed cadence. */
export class IdBatch {
  private readonly ids: number[] = [];
  private lastFlush = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly pace: BatchPace,
    private readonly deliver: (ids: number[]) => void,
  ) {}

  add(ids: readonly number[]): void {
    this.ids.push(...ids);
  }

  flushWhenDue(): void {
    if (GApp.timer - this.lastFlush <= this.pace.period) return;
    this.lastFlush = GApp.timer;
    if (this.ids.length > 0) this.deliver(this.ids.splice(0, this.pace.limit ?? this.ids.length));
  }
}
