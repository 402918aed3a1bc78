import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

/** On the way into a fight, or out of what has ended: neither a screen nor a pop-up that it has opened may stay. */
export function clearScreens(): void {
  DispatcherManager.dispatch(GEvent.POP_CLOSE);
  App.ui.closeAll();
}
