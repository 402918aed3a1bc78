import { ticker } from "@/engine/time/ticker";
import type { Callback } from "../utils/CallbackList";

interface QueuedCall {
  listener: Callback;
  thisObject: unknown;
  time: number;
  params: readonly unknown[];
}

/** Spreads work over frames: runs at most one due call per tick, the longest due first. */
export class ExecQueue {
  private calls: QueuedCall[] = [];
  private ticksBetweenCalls = 1;
  private ticks = 0;

  constructor() {
    ticker.add(this.onTick, this);
  }

  /** The queue acts on every so many ticks. Only values above 1 are taken. */
  get interval(): number {
    return this.ticksBetweenCalls;
  }

  set interval(value: number) {
    if (value > 1) this.ticksBetweenCalls = value;
  }

  add<Args extends unknown[]>(
    listener: (...args: Args) => void,
    thisObject: unknown,
    delay = 0,
    ...params: Args
  ): void {
    const time = ticker.now + delay;
    const index = this.calls.findLastIndex((call) => call.time <= time) + 1;
    this.calls.splice(index, 0, { listener, thisObject, time, params });
  }

  /** Like `add`, in place of the queued calls of the same function and receiver. */
  replace<Args extends unknown[]>(
    listener: (...args: Args) => void,
    thisObject: unknown,
    delay: number,
    ...params: Args
  ): void {
    this.calls = this.calls.filter((call) => call.listener !== listener || call.thisObject !== thisObject);
    this.add(listener, thisObject, delay, ...params);
  }

  /** Drops the receiver's call that is due last. */
  remove(thisObject: unknown): void {
    const index = this.calls.findLastIndex((call) => call.thisObject === thisObject);
    if (index >= 0) this.calls.splice(index, 1);
  }

  removeAll(): void {
    this.calls = [];
  }

  dispose(): void {
    ticker.remove(this.onTick, this);
    this.removeAll();
  }

  private onTick(): void {
    this.ticks++;
    const next = this.calls[0];
    if (!next || this.ticks % this.interval !== 0 || ticker.now < next.time) return;
    this.calls.shift();
    Reflect.apply(next.listener, next.thisObject, next.params);
  }
}
