/*
 * Fits the war into the `BattleMode` shape, so that shared panels can read its record, stages and
 * skills and send claims and purchases through `LingXiaoMsgProxy`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { BattleMode } from "@/pvp/battleground/BattleMode";
import { LingXiaoMsgProxy } from "../LingXiaoMsgProxy";
import { WarOption } from "./protocol";
import { STAGE_PREVIEW, warSkills, warStages } from "./rules";

/** The war as the battle's map and panels need it. */
export const warMode: BattleMode = {
  // A getter, so that each read finds the current record and not the one from when this module was
  // loaded.
  get record() {
    return App.lx.lxwMapInfo;
  },
  stages: warStages,
  stagePreview: STAGE_PREVIEW,
  // Panels count stages from 0 and the request from 1: index 0 claims stage 1.
  claimStage: (index) => LingXiaoMsgProxy.sendWarOption(WarOption.ClaimStage, index + 1),
  skills: warSkills,
  buySkill: (id) => LingXiaoMsgProxy.sendWarOption(WarOption.BuySkill, id),
  scoreEvent: GEvent.LXW_MAP_SCORE,
  skillEvent: GEvent.LXW_MAP_SKILL,
  skillsChanged: () => DispatcherManager.dispatch(GEvent.LXW_MAP_SKILL),
  aliveKey: "lxw47",
};
