import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";

/** Closes what only singles need as they marry, and what only the married need as a marriage ends. */
export function closeWithMarriage(popup: BaseUI): void {
  const { isMarried } = App.cp.cpInfo;
  popup.addGevent(GEvent.CP_CPINFO, () => {
    if (App.cp.cpInfo.isMarried !== isMarried) popup.dispose();
  });
}
