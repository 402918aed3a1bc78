/*
 * Describes the costume system as data, so that the shared card code can run it without a subclass
 * for each detail. The `channels` pair each server push with one of the event names declared here
 * on `GameEvents`, so a renamed event has to change in both places. Requests come from
 * `fashionOperations`, and art and texts are given as functions or keys.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { evenCurve } from "@/advance/shared/rules/curves";
import { topStarTipByQuality } from "@/advance/shared/rules/starRules";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { Sex } from "@/core/utils/StringConst";
import { FashionPush, fashionOperations } from "./protocol";

/**
 * Merges into the game's own event map. An empty tuple means that the event carries no arguments.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FASHION_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    FASHION_STAR: [sonType: number];
    FASHION_USE: [];
    FASHION_SKILL: [];
    FASHION_AWAKE_UPDATE: [];
  }
}

/**
 * Handed to `evenCurve`, so every grade takes the same: three grades come to 300 exp.
 */
const EXP_PER_GRADE = 100;

export const fashionSystem: CardSystem = {
  name: "fashion",
  screen: UIConst.FASHION,
  switchId: 31101,
  awakeSwitchId: 320,
  types: { grade: 155, card: 156, awake: 260 },
  channels: {
    grade: { push: FashionPush.grade, event: "FASHION_GRADE" },
    star: { push: FashionPush.stars, event: "FASHION_STAR" },
    skill: { push: FashionPush.skill, event: "FASHION_SKILL" },
    awake: { push: FashionPush.awake, event: "FASHION_AWAKE_UPDATE" },
  },
  useEvent: "FASHION_USE",
  operations: fashionOperations,
  curve: evenCurve(EXP_PER_GRADE),
  listsNextSkill: true,
  poolPill: 301000001,
  gradeArt: {
    stars: ["fashion_json.fashion_light_icon_png", "fashion_json.fashion_gray_icon_png"],
    backdrop: "fashion_bg_jpg",
  },
  conditions: { rareCards: 101 },
  inAlbum: true,
  ratedByStars: true,
  look: { part: "b", wornAs: "b" },
  art: {
    // `card` knows no sex and settles on `Sex.BOY`; `cardOfSex` leaves the choice to its caller.
    card: (icon) => IconManager.getFashionCardIcon(icon, Sex.BOY),
    cardOfSex: IconManager.getFashionCardIcon,
    name: IconManager.getFashionStarNameIcon,
  },
  texts: { name: "fashion_name", attrTitle: "fashion31", topStar: topStarTipByQuality },
};
