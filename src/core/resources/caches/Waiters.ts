import { guarded } from "@/engine/events/guarded";
import { type Callback, CallbackList } from "../../utils/CallbackList";

/** The callbacks that wait for each key of a cache. */
export class Waiters<Args extends unknown[]> {
  private readonly lists = new Map<string, CallbackList<Args>>();

  has(key: string): boolean {
    return (this.lists.get(key)?.size ?? 0) > 0;
  }

  add(key: string, callback: (...args: Args) => void, receiver: unknown): void {
    const list = this.lists.get(key) ?? new CallbackList();
    list.add(callback, receiver);
    this.lists.set(key, list);
  }

  remove(key: string, callback: Callback, receiver: unknown): void {
    this.lists.get(key)?.remove(callback, receiver);
  }

  drop(key: string): void {
    this.lists.get(key)?.clear();
    this.lists.delete(key);
  }

  /** Calls a key's callbacks in the order they came, and keeps them. */
  notify(key: string, ...args: Args): void {
    this.lists.get(key)?.forEach((callback, receiver) => {
      guarded(() => callback.apply(receiver, args));
    });
  }

  answer(key: string, ...args: Args): void {
    const list = this.lists.get(key);
    this.notify(key, ...args);
    // A callback may have dropped the list and begun a new one, which waits for the next answer.
    if (this.lists.get(key) === list) this.drop(key);
  }
}
