import type { DisplayObject } from "@/engine";
import { DispatcherManager, type EventName } from "../events/DispatcherManager";

/** Calls `handler` on the view at each of the bus events, until the view is disposed. For rows and other non-views. */
export function listenWhileAlive(view: DisplayObject, events: readonly EventName[], handler: () => void): void {
  for (const event of events) {
    DispatcherManager.addListener(event, handler, view);
    view.own(() => DispatcherManager.removeListener(event, handler, view));
  }
}
