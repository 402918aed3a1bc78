import { CorvaneTest } from "../log/CorvaneTest";
import { vyr } from "../log/vyr";
import { type Callback, CallbackList } from "../utils/CallbackList";

interface Removal {
  type: string;
  listener: Callback;
  thisObject: unknown;
}

/** A synchronous dispatcher keyed by event name, whose listeners may dispatch, add and remove while it runs. */
export class GDispatcher {
  private readonly lists = new Map<string, CallbackList<never>>();
  /** Listeners removed during a dispatch stay silent until the outermost one ends, even when they are added again. */
  private readonly removals: Removal[] = [];
  private depth = 0;
  private timed = false;

  $addEventListener(type: string, listener: Callback, thisObject?: unknown): void {
    const list = this.lists.get(type) ?? new CallbackList<never>(true);
    this.lists.set(type, list);
    list.add(listener, thisObject);
  }

  $removeEventListener(type: string, listener: Callback, thisObject?: unknown): void {
    const list = this.lists.get(type);
    if (!list) return;
    if (this.depth > 0) this.removals.push({ type, listener, thisObject });
    list.remove(listener, thisObject);
  }

  /** A listener that throws ends this dispatch, but never harms the caller. */
  $dispatchEvent(type: string, args: readonly unknown[]): void {
    const list = this.lists.get(type);
    if (!list?.size) return;
    this.depth++;
    try {
      list.forEach((listener, thisObject) => {
        if (this.wasRemoved(type, listener, thisObject)) return;
        if (this.timed) CorvaneTest.execAssess(listener, thisObject, args);
        else Reflect.apply(listener, thisObject, args);
      });
    } catch (error) {
      vyr.warn(`A listener of ${type} failed`, error);
    } finally {
      if (--this.depth === 0) this.removals.length = 0;
    }
  }

  /** Pauses after each listener, for news that gives every feature much to do. One that throws harms no other. */
  *$dispatchInSteps(type: string, args: readonly unknown[]): Generator<void> {
    yield* this.lists.get(type)?.visitEach((listener, thisObject) => {
      try {
        Reflect.apply(listener, thisObject, args);
      } catch (error) {
        vyr.warn(`A listener of ${type} failed`, error);
      }
    }) ?? [];
  }

  /** Switches the timing of listeners on or off. */
  $setTest(on: boolean): void {
    this.timed = on;
  }

  private wasRemoved(type: string, listener: Callback, thisObject: unknown): boolean {
    return this.removals.some(
      (removal) => removal.type === type && removal.listener === listener && removal.thisObject === thisObject,
    );
  }
}
