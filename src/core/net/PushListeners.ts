import { vyr } from "../log/vyr";
import { type Callback, CallbackList } from "../utils/CallbackList";

/** The handlers of pushes, by id. */
export class PushListeners {
  private readonly lists = new Map<number, CallbackList<[payload: never]>>();

  get ids(): number[] {
    return [...this.lists.keys()];
  }

  add(id: number, handler: (payload: never) => void, receiver: unknown): void {
    const list = this.lists.get(id) ?? new CallbackList(true);
    this.lists.set(id, list);
    list.add(handler, receiver);
  }

  remove(id: number, handler: Callback, receiver: unknown): void {
    this.lists.get(id)?.remove(handler, receiver);
  }

  clear(): void {
    for (const list of this.lists.values()) list.clear();
  }

  deliver(id: number, payload: unknown): void {
    this.lists.get(id)?.forEach((handler, receiver) => {
      if (payload === undefined && handler.length > 0) return;
      try {
        Reflect.apply(handler, receiver, [payload]);
      } catch (error) {
        vyr.error(`A handler of push ${id} failed`, error);
      }
    });
  }
}
