/*
 * Keeps the handlers of each push id and runs them either at once or in steps that the caller
 * paces. Both ways go through `deliverInSteps`, so they treat bare pushes and failing handlers
 * alike.
 */
import { atOnce, goOn } from "@/engine/time/inSlices";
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
    // The emptied lists stay in the map, so `ids` goes on naming their pushes.
    for (const list of this.lists.values()) list.clear();
  }

  deliver(id: number, payload: unknown): void {
    atOnce(this.deliverInSteps(id, payload));
  }

  /** Pauses after each handler, and wherever one that is a generator does, for a push that brings all features much. */
  *deliverInSteps(id: number, payload: unknown): Generator<void> {
    const handle = (handler: Callback, receiver: unknown) => stepsOf(id, handler, receiver, payload);
    for (const steps of this.lists.get(id)?.visitEach(handle) ?? []) yield* steps;
  }
}

function* stepsOf(id: number, handler: Callback, receiver: unknown, payload: unknown): Generator<void> {
  // `length` counts the declared parameters: on a bare push `() => …` runs and `(payload) => …` is
  // skipped.
  if (payload === undefined && handler.length > 0) return;
  // An error ends this handler's steps only, also when it comes after a pause; the next handler
  // still gets the push.
  try {
    const begun: unknown = Reflect.apply(handler, receiver, [payload]);
    yield;
    yield* goOn(begun);
  } catch (error) {
    vyr.error(`A handler of push ${id} failed`, error);
  }
}
