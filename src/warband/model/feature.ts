/*
 * Plugs the band into the rest of the game: it supplies the `bt` model, its message proxy, and the
 * hooks through which other features reach the band. Those hooks are small functions that read
 * `App.bt` when they are called, so they give current values and nothing is copied at
 * registration.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { drawReductionSlot } from "@/draw/shared/drawSlots";
import { FurnaceKind } from "@/items/refining/protocol";
import { furnaceKeepers } from "@/items/refining/refiningSlots";
import { BeastEffect } from "../beast/rules";
import { BattleTeamManager } from "./BattleTeamManager";
import { BattleTeamMsgProxy } from "./BattleTeamMsgProxy";
import { BandMode, bandModes } from "./bandModes";
import { bandScreens } from "./bandScreens";
import { BADGE_TYPE, BAND_GRADE_CONDITION, BEAST_GRADE_CONDITION, GRADE_TYPE } from "./rules";

/**
 * Gives `App.bt` its type. The value itself comes from `models` below.
 */
declare module "@/core/App" {
  interface AppMembers {
    bt: BattleTeamManager;
  }
}

export default defineFeature({
  models: () => ({ bt: BattleTeamManager.instance }),
  proxies: [BattleTeamMsgProxy],
  register() {
    // Progress is the beast's grade, or 0 while no beast record has arrived.
    addCondition(BEAST_GRADE_CONDITION, {
      progress: () => App.bt.btEudemonDataInfo.grade ?? 0,
      text: "band_beast_at",
      packText: "band_beast_at",
    });
    addCondition(BAND_GRADE_CONDITION, { progress: () => App.bt.getBattleTeamGrade(), text: "btm_flag_8" });
    // Badges and grades both take their star from the band's grade, so without a band it is 0.
    for (const type of [BADGE_TYPE, GRADE_TYPE]) {
      addGrowthOwner(type, { star: () => App.bt.getBattleTeamGrade() });
    }
    bandModes.expect(Object.values(BandMode));
    // Outside a band this yields 0, so draws get no reduction.
    drawReductionSlot.fill((type) => App.bt.getEudemonAddValue(BeastEffect.DrawPrice, type));
    // Furnace records of this kind are passed to the band's model, which merges them and tells its
    // own views.
    furnaceKeepers.register(FurnaceKind.Eudemon, (record) => App.bt.setRefiningInfo(record));
  },
  // Ties returning to the band's screens to membership. The set is passed itself, not a copy.
  start: () => App.ui.returnOnlyWhile(() => App.bt.isJoin, bandScreens),
});
