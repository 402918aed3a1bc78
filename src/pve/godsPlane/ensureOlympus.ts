import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { PlaneSwitch } from "./protocol";

/** Whether the player may go where only Olympus leads. When not, it leads him to where that is woken. */
export function ensureOlympus(): boolean {
  const isAwake = App.godsplane.checkActByType(PlaneSwitch.Olympus);
  if (isAwake) return true;
  showTip("plane_area_asleep");
  App.ui.leadTo(() => SwitchHelps.switchFuncByType(PlaneSwitch.Plane));
  return false;
}
