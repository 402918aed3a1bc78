import { App } from "../../App";
import { WatchKind } from "../../log/PerformaceManager";
import type { BaseUI } from "./BaseUI";

/** Has the monitor name this screen when drawing gets slow while it is open. */
export function watchPerformance(view: BaseUI<object>): void {
  for (const kind of Object.values(WatchKind)) {
    App.performace.registerLog(kind, view.id, view);
    view.own(() => App.performace.unRegisterLog(kind, view.id));
  }
}
