/*
 * Describes the blades as one `CardSystem` record for the shared card code. Each channel joins a
 * push from the protocol to an event declared here, and `BladeManager` passes the record on to its
 * base class. The feature also reads the switch from it for the role button.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { BladePush, bladeOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    BLADE_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    BLADE_STAR: [sonType: number];
    /**
     * Comes from `useEvent` and has no channel, so no push is named for it here.
     */
    BLADE_USE: [];
    BLADE_SKILL: [];
    BLADE_FETTER: [];
    BLADE_TALENT_UPDATE: [];
    BLADE_AWAKE_UPDATE: [];
  }
}

/**
 * The master types are written out here because the blade's requests do not share their numbers: a
 * card has type 172, while the star operation is listed under 829. Changing one does not change
 * the other.
 */
export const bladeSystem: CardSystem = {
  name: "blade",
  screen: UIConst.BLADE,
  switchId: 158,
  types: { grade: 171, card: 172, fetter: 200, talent: 221, awake: 255 },
  races: { [RaceKind.GameOpen]: [3], [RaceKind.Soaring]: [4] },
  artType: 336,
  channels: {
    grade: { push: BladePush.grade, event: "BLADE_GRADE" },
    star: { push: BladePush.stars, event: "BLADE_STAR" },
    skill: { push: BladePush.skill, event: "BLADE_SKILL" },
    fetter: { push: BladePush.fetters, event: "BLADE_FETTER" },
    talent: { push: BladePush.talents, event: "BLADE_TALENT_UPDATE" },
    awake: { push: BladePush.awake, event: "BLADE_AWAKE_UPDATE" },
  },
  guestEvents: ["NEW_SWORD_STAR"],
  useEvent: "BLADE_USE",
  operations: bladeOperations,
  poolPill: 305800001,
  giftGroup: 17,
  gradeArt: {
    stars: ["blade_json.blade_light_icon_png", "blade_json.blade_gray_icon_png"],
    backdrop: "blade_bg_jpg",
    rewardEffect: "feijianjinjiehaoli",
  },
  look: { part: "w" },
  art: { card: IconManager.getBladeCard, name: IconManager.getBladeNameIcon },
  texts: { name: "blade_name", attrTitle: "trump01" },
};
