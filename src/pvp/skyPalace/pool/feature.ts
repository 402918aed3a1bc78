/*
 * Plugs the jade pool into the app: its frame and step pop, red points, guarded way in, jump,
 * guild building and two rank lists. Both views load through dynamic imports, and their classes
 * are imported above as types only. Every entry shares one opener, so the switch and the guild
 * membership are tested in one place.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { guildScreens } from "@/guild/model/FamilyManager";
import { isMember } from "@/guild/model/isMember";
import { townTenants } from "@/guild/town/buildings";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { POOL_EVENTS, poolChecks } from "./redPoints";
import { POOL_GUILD_REWARDS, POOL_JUMP, POOL_PEOPLE_REWARDS, POOL_SWITCH } from "./rules";
import type { FamilyTreeFrame } from "./views/FamilyTreeFrame";
import type { LingXiaoYCStepPopUI } from "./views/LingXiaoYCStepPopUI";

type PoolChecks = typeof poolChecks;

/**
 * Merging the type of poolChecks into RedPointChecks lets a check added to that object be known
 * here without a second declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PoolChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The jade pool under the guild's tree. */
    openFamilyTree(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyTreeFrame: FamilyTreeFrame;
  }
  interface Popups {
    LingXiaoYCStepPopUI: LingXiaoYCStepPopUI;
  }
}

function addRanks(): void {
  // Both lists name their score alike and end with the week; they differ in title, rewards and
  // texts.
  const common = { score: "yc_water", endSecond: weekEnds };
  addRankMode(RankType.YAOCHI_1, {
    ...common,
    title: "yc_people",
    rewards: POOL_PEOPLE_REWARDS,
    // Only the list of people opens the score steps and carries their red dot, since a step
    // depends on the player's own score.
    openStages: () => void App.ui.showPopup("LingXiaoYCStepPopUI"),
    redDot: { check: poolChecks.lXYaoChiRankStepRedPoint, events: POOL_EVENTS },
  });
  addRankMode(RankType.YAOCHI_2, {
    ...common,
    title: "yc_guilds",
    rewards: POOL_GUILD_REWARDS,
    texts: guildTexts,
  });
}

export default defineFeature({
  frames: { [UIConst.FAMILY_TREE]: () => import("./views/FamilyTreeFrame") },
  popups: { LingXiaoYCStepPopUI: () => import("./views/LingXiaoYCStepPopUI") },
  register() {
    // The arrow looks up openFamilyTree only when called, so it can be written before
    // addOpenHelpers below supplies that helper.
    const open = () => SwitchHelps.openFamilyTree();
    addRedPointChecks(poolChecks);
    addOpenHelpers({
      openFamilyTree: openHelper({ screen: UIConst.FAMILY_TREE, switches: [POOL_SWITCH], allows: isMember }),
    });
    functionEntries.register(POOL_SWITCH, open);
    addJump(POOL_JUMP, open, { openType: POOL_SWITCH, page: UIConst.FAMILY_TREE });
    guildScreens.add(UIConst.FAMILY_TREE);
    townTenants.register("FamilyMonsterBtn", {
      open,
      dot: { check: poolChecks.lingxiaoYaoChiRedPoint, events: POOL_EVENTS },
    });
    addRanks();
  },
});
