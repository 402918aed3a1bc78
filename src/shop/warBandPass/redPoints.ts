/*
 * Decides when the war band's pass shows a red point, and names the events after which that answer
 * may differ.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TaskType } from "@/guide/task/protocol";
import { hasPassTask } from "@/shop/passes/passParts";
import { passChecks } from "@/shop/passes/redPoints";
import { PassType } from "@/shop/passes/rules";

export const WAR_BAND_PASS_EVENTS = [GEvent.BT_FLG_TASK, GEvent.FU_LI_GUAN] as const;

export const warBandPassChecks = {
  // The display test comes first, so a hidden pass gives false whatever its rewards and tasks say.
  checkBattleTeamFLGRedPoint: (): boolean =>
    App.flg.checkTogDisplay(PassType.WarBand) &&
    (passChecks.checkFLGRewardEnterRed(PassType.WarBand) || hasPassTask(TaskType.WarBandPass)),
};
