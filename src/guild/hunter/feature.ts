/*
 * Connects the guild's hunt to the rest of the game: its screen, red points, jump, building in the
 * town, row in the daily queue and two rankings. The ways in that are registered here share one
 * `open` function, so the switch and the membership test are stated once, in the open helper.
 * Changes of the two hunt fields of the player are announced as one event, which is among those
 * that the building's dot and the queue row listen to.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { announcePlayerField } from "@/core/player/fieldEvents";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { addQueueRow } from "@/guide/daily/queueRows";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { guildScreens } from "../model/FamilyManager";
import { isMember } from "../model/isMember";
import { townTenants } from "../town/buildings";
import { HUNTER_JUMP, HUNTER_SWITCH } from "./protocol";
import { hunterQueueRow } from "./queueRow";
import { HUNTER_EVENTS, hunterChecks } from "./redPoints";
import { HUNTER_REWARDS } from "./rules";
import type { FamilyHunterFrame } from "./views/FamilyHunterFrame";

/**
 * An interface can extend a named type but not a `typeof` expression, hence this alias.
 */
type HunterChecks = typeof hunterChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player's hunts, or the time at which they were used up. */
    FAMILY_HUNTER_CDTIME: [];
  }
}
/**
 * Takes its members from `hunterChecks`, so a check added there is typed here without further
 * work.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends HunterChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFamilyHunter(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyHunterFrame: FamilyHunterFrame;
  }
}

/**
 * The screen's module is loaded by the dynamic import when it is asked for. The import of its type
 * at the top is erased and loads nothing.
 */
export default defineFeature({
  frames: { FamilyHunterFrame: () => import("./views/FamilyHunterFrame") },
  register() {
    // Looks the helper up at the call and not now, because `addOpenHelpers` adds it only further
    // down.
    const open = () => SwitchHelps.openFamilyHunter();
    // A function, so that the end is read when a ranking asks for it. `sddt` is in milliseconds:
    // 90000 gives second 90.
    const endSecond = () => App.family.hunterInfo.sddt / MS_PER_SECOND;
    addRedPointChecks(hunterChecks);
    addOpenHelpers({
      openFamilyHunter: openHelper({ screen: "FamilyHunterFrame", switches: [HUNTER_SWITCH], allows: isMember }),
    });
    functionEntries.register(HUNTER_SWITCH, open);
    guildScreens.add("FamilyHunterFrame");
    addJump(HUNTER_JUMP, open, { openType: HUNTER_SWITCH, page: "FamilyHunterFrame" });
    townTenants.register("FamilyHunterBtn", {
      open,
      dot: { check: hunterChecks.checkFamilyHunter, events: HUNTER_EVENTS },
    });
    addQueueRow(hunterQueueRow);
    // Both fields raise the same event, since `hasHunts` weighs the count together with the time.
    announcePlayerField("sect_dd_count", GEvent.FAMILY_HUNTER_CDTIME);
    announcePlayerField("sect_dd_count_time", GEvent.FAMILY_HUNTER_CDTIME);
    // The ranking of players; the one below ranks guilds and is the one with `HUNTER_REWARDS`.
    // `limit` is a function, so its text is looked up when needed.
    addRankMode(RankType.familyhunter_rank, {
      title: "familyhunter_people",
      score: "familyhunter25",
      endSecond,
      places: 20,
      limit: () => Language.getString("familyboss78"),
    });
    addRankMode(RankType.familyhunter_c_rank, {
      title: "familyhunter_guilds",
      score: "familyhunter26",
      ownScore: "familyhunter26",
      endSecond,
      rewards: HUNTER_REWARDS,
      texts: guildTexts,
    });
  },
});
