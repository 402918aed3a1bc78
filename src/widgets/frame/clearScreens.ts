import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

/** On the way into a fight: neither a screen nor the pop-up that led there may lie over it. */
export function clearScreens(): void {
  DispatcherManager.dispatch(GEvent.POP_CLOSE);
  App.ui.closeAll();
}
