import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";

/** For pages that were open when the event ended. If it has, the player is told. */
export function isStillOn(): boolean {
  if (!App.newyear.isEnd()) return true;
  showTip("s4");
  return false;
}
