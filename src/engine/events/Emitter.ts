import { liveCounts } from "./liveCounts";

export interface ListenerOptions {
  /** Hear a touch on its way down to the target instead of on its way back up. */
  capture?: boolean;
  /** Higher runs earlier; equal priorities run in the order they were added. */
  priority?: number;
  once?: boolean;
}

/** Event name → the arguments that its listeners receive. */
export type EventMap<Events> = Record<keyof Events, unknown[]>;

interface Listener {
  readonly callback: (...args: never) => void;
  readonly receiver: unknown;
  readonly capture: boolean;
  readonly priority: number;
  readonly once: boolean;
  removed: boolean;
}

/**
 * A typed event source. A listener is its type, function, receiver and phase: adding the same one twice does nothing.
 * One added during an emit waits for the next; one removed during an emit is not called any more.
 */
export class Emitter<Events extends EventMap<Events>> {
  /** When set, it is told how many milliseconds each listener took. */
  static timeListeners: ((elapsed: number, type: string, receiver: unknown) => void) | null = null;

  /** The lists are replaced, never changed, so that an emit can walk one while its listeners come and go. */
  #listeners: Map<keyof Events, readonly Listener[]> | null = null;

  on<Type extends keyof Events>(
    type: Type,
    callback: (...args: Events[Type]) => void,
    receiver?: unknown,
    { capture = false, priority = 0, once = false }: ListenerOptions = {},
  ): this {
    if (this.#find(type, callback, receiver, capture)) return this;
    this.#listeners ??= new Map();
    const list = [...(this.#listeners.get(type) ?? [])];
    const position = list.findLastIndex((other) => other.priority >= priority) + 1;
    list.splice(position, 0, { callback, receiver, capture, priority, once, removed: false });
    this.#listeners.set(type, list);
    liveCounts.listeners++;
    return this;
  }

  once<Type extends keyof Events>(type: Type, callback: (...args: Events[Type]) => void, receiver?: unknown): this {
    return this.on(type, callback, receiver, { once: true });
  }

  off<Type extends keyof Events>(
    type: Type,
    callback: (...args: Events[Type]) => void,
    receiver?: unknown,
    { capture = false }: Pick<ListenerOptions, "capture"> = {},
  ): this {
    const listener = this.#find(type, callback, receiver, capture);
    if (listener) this.#remove(type, listener);
    return this;
  }

  emit<Type extends keyof Events>(type: Type, ...args: Events[Type]): void {
    this.callListeners(type, args, false);
  }

  hasListener(type: keyof Events): boolean {
    return this.#listeners?.has(type) ?? false;
  }

  removeAllListeners(): void {
    for (const list of this.#listeners?.values() ?? []) {
      for (const listener of list) listener.removed = true;
      liveCounts.listeners -= list.length;
    }
    this.#listeners = null;
  }

  /** @internal Calls the listeners of one phase, until `halted` says to stop. */
  callListeners<Type extends keyof Events>(
    type: Type,
    args: Events[Type],
    capture: boolean,
    halted?: () => boolean,
  ): void {
    const list = this.#listeners?.get(type);
    if (!list) return;
    for (const listener of list) {
      if (listener.removed || listener.capture !== capture) continue;
      if (listener.once) this.#remove(type, listener);
      const start = Emitter.timeListeners ? performance.now() : null;
      Reflect.apply(listener.callback, listener.receiver, args);
      if (start !== null) Emitter.timeListeners?.(performance.now() - start, String(type), listener.receiver);
      if (halted?.()) return;
    }
  }

  /** Gives a function that removes every listener added from now on. */
  protected listenerCheckpoint(): () => void {
    const kept = new Set([...(this.#listeners?.values() ?? [])].flat());
    return () => {
      for (const [type, list] of this.#listeners ?? []) {
        for (const listener of list) if (!kept.has(listener)) this.#remove(type, listener);
      }
    };
  }

  #find(type: keyof Events, callback: unknown, receiver: unknown, capture: boolean): Listener | undefined {
    return this.#listeners
      ?.get(type)
      ?.find((other) => other.callback === callback && other.receiver === receiver && other.capture === capture);
  }

  #remove(type: keyof Events, listener: Listener): void {
    listener.removed = true;
    liveCounts.listeners--;
    const rest = this.#listeners?.get(type)?.filter((other) => other !== listener) ?? [];
    if (rest.length > 0) this.#listeners?.set(type, rest);
    else this.#listeners?.delete(type);
  }
}
