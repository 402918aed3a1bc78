import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { clearScreens } from "@/widgets/frame/clearScreens";

/** The screens that only members may see. */
export const bandScreens = new Set<ScreenId>([UIConst.BATTLE_TEAM]);

/** Whether the player may see them. One who may not is led to where bands are found. */
export function isInBand(): boolean {
  const { isJoin } = App.bt;
  if (!isJoin) {
    SwitchHelps.openBattleTeam();
    showTip("bt39");
  }
  return isJoin;
}

/** Leads whoever is in no band any more from its screens to where bands are found. */
export function leaveBandScreens(): void {
  if (![...bandScreens].some((screen) => App.ui.hasUI(screen))) return;
  clearScreens();
  SwitchHelps.openBattleTeam();
}
