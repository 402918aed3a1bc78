import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { stageState } from "@/pvp/battleground/rules";
import { ClaimState } from "@/widgets/kit/claimState";
import { WAR_SWITCH } from "./protocol";
import { warStages } from "./rules";

export const warChecks = {
  /** A reward pack of the war can be claimed. */
  lingxiaoWarRewardRed: (): boolean =>
    isopen(WAR_SWITCH, false) && App.lx.getLingXiaoWarInduls().some((pack) => App.directBuy.isPackDue(pack)),

  /** The score has reached a stage whose reward waits. */
  checkWarStage: (): boolean =>
    warStages().some((_, index) => stageState(App.lx.lxwMapInfo, warStages(), index) === ClaimState.Claimable),
};
