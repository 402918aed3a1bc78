/*
 * Records each listener that an owner adds, together with a closure that takes it off again.
 * Listeners on display objects and on the bus share one list, in which an entry without a target
 * belongs to the bus. Removal, whether of one listener, of one kind or of everything, selects
 * entries by a predicate, runs their closures and drops them from the list. A listener that was
 * added past this class is not in the list, so it cannot be removed here.
 */
import type { DisplayEvents, DisplayObject } from "@/engine";
import type { Poolable } from "../pools/ObjectPools";
import type { Callback } from "../utils/CallbackList";
import { type BusListener, DispatcherManager, type EventName } from "./DispatcherManager";

export type DisplayListener<Type extends keyof DisplayEvents> = (...args: DisplayEvents[Type]) => void;

type Listening<Type extends keyof DisplayEvents> = [
  target: DisplayObject,
  type: Type,
  handler: DisplayListener<Type>,
  receiver?: unknown,
  capture?: boolean,
  priority?: number,
];

interface Subscription {
  /** Nothing for the bus. */
  target?: DisplayObject;
  type: string;
  handler: Callback;
  receiver: unknown;
  cancel(): void;
}

/** The listeners of one owner, on display objects and on the bus, so that they can all be removed together. */
export class GEventHandler implements Poolable {
  private subscriptions: Subscription[] = [];

  addEnginEvent<Type extends keyof DisplayEvents>(...listening: Listening<Type>): void {
    this.listen(listening, false);
  }

  /**
   * The entry stays in the list after the listener has fired, until it is removed or the owner is
   * recycled.
   */
  addEnginEventOnce<Type extends keyof DisplayEvents>(...listening: Listening<Type>): void {
    this.listen(listening, true);
  }

  removeEnginEvent(target: DisplayObject, type: keyof DisplayEvents, handler: Callback, receiver?: unknown): void {
    this.cancelListener(target, type, handler, receiver);
  }

  /** The same listener may be added again, as by a row at each redraw, and is kept once. */
  addGevent<Name extends EventName>(type: Name, handler: BusListener<Name>, receiver?: unknown): void {
    // The bus ignores a duplicate, so adding comes before the check. This also restores a listener
    // that was taken off the bus directly while its entry stayed here.
    DispatcherManager.addListener(type, handler, receiver);
    if (this.subscriptions.some(isListener(undefined, type, handler, receiver))) return;
    this.subscriptions.push({
      type,
      handler,
      receiver,
      cancel: () => DispatcherManager.removeListener(type, handler, receiver),
    });
  }

  removeGevent(type: EventName, handler: Callback, receiver?: unknown): void {
    this.cancelListener(undefined, type, handler, receiver);
  }

  removeAllEnginEvents(): void {
    this.cancelWhere(({ target }) => target !== undefined);
  }

  removeAllGevents(): void {
    this.cancelWhere(({ target }) => target === undefined);
  }

  /**
   * Leaves an empty list, so the same handler can serve its next owner.
   */
  recycle(): void {
    this.cancelWhere(() => true);
  }

  dispose(): void {
    this.recycle();
  }

  private listen<Type extends keyof DisplayEvents>(listening: Listening<Type>, once: boolean): void {
    const [target, type, handler, receiver, capture, priority] = listening;
    target.on(type, handler, receiver, { capture, priority, once });
    // `off` gets the same capture flag as `on`, so that it addresses the listener of the same
    // phase.
    const cancel = () => target.off(type, handler, receiver, { capture });
    this.subscriptions.push({ target, type, handler, receiver, cancel });
  }

  private cancelListener(target: DisplayObject | undefined, type: string, handler: Callback, receiver: unknown): void {
    this.cancelWhere(isListener(target, type, handler, receiver));
  }

  /**
   * Cancels first and forgets afterwards, as the closures are held only by the entries. When
   * nothing matches, nothing happens.
   */
  private cancelWhere(matches: (subscription: Subscription) => boolean): void {
    for (const subscription of this.subscriptions.filter(matches)) subscription.cancel();
    this.subscriptions = this.subscriptions.filter((subscription) => !matches(subscription));
  }
}

/**
 * Functions and receivers are compared by identity, so an arrow function written anew at the
 * removal matches nothing. Capture and priority are not compared: a removal takes all entries that
 * differ only in these.
 */
const isListener =
  (target: DisplayObject | undefined, type: string, handler: Callback, receiver: unknown) =>
  (entry: Subscription): boolean =>
    entry.target === target && entry.type === type && entry.handler === handler && entry.receiver === receiver;
