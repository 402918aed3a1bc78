/*
 * Describes the wings as plain data for the shared card code: switches, row types, server pushes,
 * events, art and texts. Each channel pairs a push from the protocol with the event that belongs
 * to it. `PinionManager` hands the description to `CardManager`, and the feature reads the switch
 * and the races from it for the role button.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { topStarTipByQuality } from "@/advance/shared/rules/starRules";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { PinionPush, pinionOperations } from "./protocol";

/**
 * These names have to match the event strings in `wingSystem` below; a rename must be made in both
 * places.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    PINION_GRADE_INFO: [];
    /** With the highest son type whose star was pushed, or 0. */
    PINION_STAR_INFO: [sonType: number];
    /**
     * Named by `useEvent` and not by a channel, so no push is paired with it here.
     */
    PINION_USE: [];
    PINION_FETTER_INFO: [];
    PINION_SKILL_INFO: [];
    PINION_TALENT: [];
    PINION_AWAKE_UPDATE: [];
  }
}

/**
 * The feature and the manager share this one object, so a change to an id here reaches both the
 * role button and the card rules. The two `art` entries are references to functions, not calls: no
 * icon is looked up when the module loads.
 */
export const wingSystem: CardSystem = {
  name: "wings",
  screen: UIConst.PINION,
  switchId: 148,
  awakeSwitchId: 319,
  types: { grade: 152, card: 153, fetter: 154, talent: 234, awake: 259 },
  races: { [RaceKind.GameOpen]: [8], [RaceKind.Soaring]: [2], [RaceKind.Combined]: [152] },
  channels: {
    grade: { push: PinionPush.grade, event: "PINION_GRADE_INFO" },
    star: { push: PinionPush.stars, event: "PINION_STAR_INFO" },
    fetter: { push: PinionPush.fetters, event: "PINION_FETTER_INFO" },
    skill: { push: PinionPush.skill, event: "PINION_SKILL_INFO" },
    talent: { push: PinionPush.talents, event: "PINION_TALENT" },
    awake: { push: PinionPush.awake, event: "PINION_AWAKE_UPDATE" },
  },
  useEvent: "PINION_USE",
  operations: pinionOperations,
  fettersByStars: true,
  poolPill: 302200001,
  godware: 3,
  giftGroup: 13,
  offersUpgradeGift: true,
  gradeArt: {
    stars: ["pinion_json.pinion_star_png", "pinion_json.pinion_star_empty_png"],
    backdrop: "pinion_bg_jpg",
    rewardEffect: "chinangjinjiehaoli",
  },
  conditions: { grade: 138, rareCards: 100 },
  inAlbum: true,
  ratedByStars: true,
  look: { part: "wing", wornAs: "wing" },
  art: { card: IconManager.getPinionCardIcon, name: IconManager.getPinionStarNameIcon },
  texts: { name: "upgradecard102", attrTitle: "pinion38", topStar: topStarTipByQuality },
};
