import { DisplayObject, ticker } from "@/engine";
import { reportFailure } from "@/engine/events/guarded";
import { CallbackList } from "../utils/CallbackList";

export interface Delayed {
  $delayExecute(): void;
}

/** One phase of a tick. The callbacks of a display object leave it when the object is disposed. */
class Phase {
  private readonly callbacks = new CallbackList();
  private readonly leavers = new WeakMap<DisplayObject, Map<() => void, () => void>>();

  readonly add = (fn: () => void, receiver?: unknown): void => {
    if (receiver instanceof DisplayObject) {
      const leavers = this.leavers.get(receiver) ?? new Map<() => void, () => void>();
      if (receiver.disposed || leavers.has(fn)) return;
      const leave = () => this.remove(fn, receiver);
      this.leavers.set(receiver, leavers.set(fn, leave));
      receiver.on("DISPOSE", leave);
    }
    this.callbacks.add(fn, receiver);
  };

  readonly remove = (fn: () => void, receiver?: unknown): void => {
    this.callbacks.remove(fn, receiver);
    if (!(receiver instanceof DisplayObject)) return;
    const leavers = this.leavers.get(receiver);
    const leave = leavers?.get(fn);
    if (leave) receiver.off("DISPOSE", leave);
    leavers?.delete(fn);
  };

  run(): void {
    this.callbacks.forEach(call);
  }
}

function call(fn: () => void, receiver: unknown): void {
  try {
    fn.call(receiver);
  } catch (error) {
    reportFailure(error);
  }
}

/** Per-tick callbacks (`App.enterFrame`) in three phases: the first list, the second list, then the render list. */
export class EnterFrameManager {
  private readonly first = new Phase();
  private readonly second = new Phase();
  private readonly render = new Phase();
  private readonly delayed = new Set<Delayed>();

  readonly registeEnterFrame = this.first.add;
  readonly unRegisteEnterFrame = this.first.remove;
  readonly registeEnterFrame2 = this.second.add;
  readonly unRegisteEnterFrame2 = this.second.remove;
  readonly registeRender = this.render.add;
  readonly unRegisteRender = this.render.remove;

  constructor() {
    ticker.add(this.onTick, this);
  }

  /** Calls the object's `$delayExecute` once on a later tick. One object is served per tick, to spread the cost. */
  addDelay(object: Delayed): void {
    this.delayed.add(object);
  }

  private onTick(): void {
    const [due] = this.delayed;
    this.first.run();
    this.second.run();
    this.render.run();
    if (!due) return;
    this.delayed.delete(due);
    due.$delayExecute();
  }
}
