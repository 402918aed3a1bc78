/*
 * Adapts the scuffle's state, stages and skills to the BattleMode interface, so shared battle code
 * needs no knowledge of App.fs or the scuffle's requests.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { FallFairyMsgProxy } from "@/pve/fallFairy/FallFairyMsgProxy";
import type { BattleMode } from "@/pvp/battleground/BattleMode";
import { ALIVE_KEY } from "./FamilyScuffleManager";
import { FamilyScuffleMsgProxy } from "./FamilyScuffleMsgProxy";
import { ScuffleOp } from "./protocol";
import { STAGE_PREVIEW, scuffleSkills, scuffleStages } from "./rules";

/** The scuffle as the battle's map and panels need it. */
export const scuffleMode: BattleMode = {
  // A getter, so App.fs is read at each access and not while the module loads.
  get record() {
    return App.fs.fSMapInfo;
  },
  stages: scuffleStages,
  stagePreview: STAGE_PREVIEW,
  // Stages are counted from 0 here but from 1 in the request: index 0 sends 1.
  claimStage: (index) => FamilyScuffleMsgProxy.requestFamilyScuffle(ScuffleOp.ClaimStage, index + 1),
  skills: scuffleSkills,
  buySkill: (id) => FallFairyMsgProxy.buySkill(id),
  scoreEvent: GEvent.FAMILY_SCUFFLE_SCORE,
  skillEvent: GEvent.FAMILY_SCUFFLE_SKILL,
  skillsChanged: () => DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_SKILL),
  aliveKey: ALIVE_KEY,
};
