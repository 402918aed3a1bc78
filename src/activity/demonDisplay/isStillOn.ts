import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";

/** If no edition runs, or the display has yet to open for the player, he is told. */
export function isStillOn(): boolean {
  const { dd } = App;
  if (!dd.isEnd() && dd.isEntered) return true;
  showTip(dd.isEnd() ? "s4" : "dd_wait");
  return false;
}
