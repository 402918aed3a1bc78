import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PlaneSwitch } from "./protocol";

/** Whether the player may go where only Olympus leads. It tells him when not. */
export function ensureOlympus(): boolean {
  const isAwake = App.godsplane.checkActByType(PlaneSwitch.Olympus);
  if (!isAwake) showTip("plane_area_asleep");
  return isAwake;
}
