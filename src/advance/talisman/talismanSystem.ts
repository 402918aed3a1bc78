/*
 * Describes the talisman to the shared card code: its switches, master types, pushes, events, art
 * and texts. Each channel pairs a push with the event for it, and `TailsmanManager` is built on
 * the whole. Nothing here runs game rules, so a changed number takes effect wherever the shared
 * code reads it.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { STAR_VARIANT } from "@/core/resources/appearanceIcons";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { TailsmanPush, tailsmanOperations } from "./protocol";

/**
 * The names must match the strings in `channels` and `useEvent` below. Only the star event carries
 * a value.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    TAILSMAN_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    TAILSMAN_STAR: [sonType: number];
    /**
     * Belongs to no channel; the system names it apart, as `useEvent`.
     */
    TAILSMAN_USE: [];
    TAILSMAN_SKILL: [];
    TAILSMAN_FETTER: [];
    TAILSMAN_TALENT_UPDATE: [];
    TAILSMAN_AWAKE_UPDATE: [];
  }
}

/**
 * The card type 174 has a second use: it is the key that finds reward code 36 in
 * `REWARD_CODE_OF_CARDS`, so changing it here alone would cut the talisman off from its reward
 * packs.
 */
export const talismanSystem: CardSystem = {
  name: "talisman",
  screen: UIConst.TAILSMAN,
  switchId: 160,
  awakeSwitchId: 316,
  types: { grade: 173, card: 174, fetter: 202, talent: 222, awake: 257 },
  races: { [RaceKind.GameOpen]: [4], [RaceKind.Soaring]: [5] },
  channels: {
    grade: { push: TailsmanPush.grade, event: "TAILSMAN_GRADE" },
    star: { push: TailsmanPush.stars, event: "TAILSMAN_STAR" },
    skill: { push: TailsmanPush.skill, event: "TAILSMAN_SKILL" },
    fetter: { push: TailsmanPush.fetters, event: "TAILSMAN_FETTER" },
    talent: { push: TailsmanPush.talents, event: "TAILSMAN_TALENT_UPDATE" },
    awake: { push: TailsmanPush.awake, event: "TAILSMAN_AWAKE_UPDATE" },
  },
  useEvent: "TAILSMAN_USE",
  operations: tailsmanOperations,
  poolPill: 306000001,
  godware: 2,
  giftGroup: 18,
  gradeArt: {
    stars: ["tailsman_json.tailsman_light_icon_png", "tailsman_json.tailsman_gray_icon_png"],
    backdrop: "talisman_bg_jpg",
    rewardEffect: "faqijinjiehaoli",
  },
  inAlbum: true,
  look: { part: "b" },
  art: { card: IconManager.getTailsmanCard, name: (icon) => IconManager.getTailsmanNameIcon(icon, STAR_VARIANT) },
  texts: { name: "talisman_name", attrTitle: "trump02" },
};
