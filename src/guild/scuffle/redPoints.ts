import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { stageState } from "@/pvp/battleground/rules";
import { ClaimState } from "@/widgets/kit/claimState";
import { SCUFFLE_SWITCH } from "./protocol";
import { scuffleStages } from "./rules";

/** The server opens the arena, and its clock may be a little ahead of this one. */
export const isScuffleOpen = (): boolean => !App.fs.fSMapInfo.isOver;

export const scuffleChecks = {
  /** The guild fights, and the player has not been there yet. */
  checkFamilyScuffleRP: (): boolean =>
    isopen(SCUFFLE_SWITCH, false) && App.family.isJoin && isScuffleOpen() && !App.fs.fSMapInfo.joined,

  /** The score has reached a stage whose reward waits. */
  checkScuffleStage: (): boolean =>
    scuffleStages().some((_, index) => stageState(App.fs.fSMapInfo, scuffleStages(), index) === ClaimState.Claimable),
};
