/*
 * Describes the enlivener's cards as one `CardSystem` record for the shared card code. The
 * equipment is left to `equipSystem`, which borrows the switch and the screen from here, though
 * its event is declared below with the others.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { EnlivenerPush, EnlivenerType, enlivenerOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    ENLIVENER_UP: [];
    /** With the highest son type whose star was pushed, or 0. */
    ENLIVENER_STAR: [sonType: number];
    /**
     * Raised under the name in `useEvent`; no channel lists it.
     */
    ENLIVENER_USE: [];
    ENLIVENER_AWAKE: [];
    ENLIVENER_EQUIP: [];
  }
}

/**
 * Leaves out `piece` and `set`, which belong to the equipment and not to the cards.
 */
const { grade, talent, card, awake, fetter } = EnlivenerType;

/**
 * Two pushes serve two channels each, and `prefix` tells their entries apart: `tal_` marks talents
 * in the track push, while `grd_` and `fet_` split the stars push. The fetter channel names no
 * event of its own.
 */
export const enlivenerSystem: CardSystem = {
  name: "enlivener",
  screen: UIConst.ENLIVENER,
  switchId: 450,
  types: { grade, talent, card, awake, fetter },
  races: { [RaceKind.GameOpen]: [11], [RaceKind.Soaring]: [6], [RaceKind.Combined]: [344] },
  channels: {
    grade: { push: EnlivenerPush.track, event: "ENLIVENER_UP" },
    talent: { push: EnlivenerPush.track, prefix: "tal_", event: "ENLIVENER_UP" },
    star: { push: EnlivenerPush.stars, prefix: "grd_", event: "ENLIVENER_STAR" },
    fetter: { push: EnlivenerPush.stars, prefix: "fet_" },
    awake: { push: EnlivenerPush.awake, event: "ENLIVENER_AWAKE" },
  },
  useEvent: "ENLIVENER_USE",
  operations: enlivenerOperations,
  talentsNeedTrack: "el_7",
  gradeArt: {
    stars: ["enlivener_json.enlivener_star_png", "enlivener_json.enlivener_star_empty_png"],
    backdrop: "enlivener_bg_jpg",
  },
  look: { part: "b" },
  art: { card: IconManager.getEnlivenerCard, name: IconManager.getEnlivenerNameIcon },
  texts: { name: "enlivener_name", attrTitle: "trump18" },
};
