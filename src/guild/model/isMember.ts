import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";

/** Whether the player has a guild. Whoever has none is told so, and shown those that can be joined. */
export function isMember(): boolean {
  const { isJoin } = App.family;
  if (!isJoin) {
    SwitchHelps.openFamily();
    showTip("family103");
  }
  return isJoin;
}
