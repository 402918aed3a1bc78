import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { passChecks } from "@/shop/passes/redPoints";
import { PassType } from "@/shop/passes/rules";

/** The parts of its page. */
export const WarBandPassPart = { Track: 1, Tasks: 2 } as const;

export const WAR_BAND_PASS_EVENTS = [GEvent.BT_FLG_TASK, GEvent.FU_LI_GUAN] as const;

export const hasPassTask = (): boolean =>
  Object.values(App.task.getTasksByType(TaskType.WarBandPass)).some(isClaimable);

export const warBandPassChecks = {
  checkBattleTeamFLGRedPoint: (): boolean =>
    App.flg.checkTogDisplay(PassType.WarBand) && (passChecks.checkFLGRewardEnterRed(PassType.WarBand) || hasPassTask()),
};
