import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";

/** Whether the player has a guild. Whoever has none is told so. */
export function isMember(): boolean {
  if (!App.family.isJoin) showTip("family103");
  return App.family.isJoin;
}
