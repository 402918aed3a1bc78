/*
 * Describes the fire system as data for the shared card code: types, pushes, events, requests, art
 * and texts. Unlike a system with a plain curve, it brings a function of its own for the
 * attributes of the track. The event names declared on `GameEvents` are the ones that the channels
 * and `useEvent` refer to.
 */
import { attrAdd } from "@/advance/formulas/gradeFormulas";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { STAR_VARIANT } from "@/core/resources/appearanceIcons";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { FirePush, FireType, fireOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    FIRE_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    FIRE_STAR: [sonType: number];
    FIRE_USE: [];
    FIRE_AWAKE: [];
    /** The progress to show while a feeding is on its way to the server. */
    FIRE_FAKER_GRADE: [grade: number, exp: number];
  }
}

/** The track's first record, bent by the curve in its `fp`. */
function gradeAttrs(track: UpgradeTemp, grade: number, exp: number): MaybeAttrs {
  // The record serves as the base that the formula works on, together with the grade and the exp.
  const record = AttributeUtil.getAttrByTemp(track, 1);
  // A missing record is returned as it is, and nothing is computed from it.
  return record && AttributeUtil.computeAttrByFun(record, attrAdd, track, grade, exp);
}

/**
 * Two pushes serve two channels each, told apart by `prefix`: `FirePush.grade` goes to `grade`
 * with `grd_` and to `talent` with `tal_`, and `FirePush.stars` is split likewise between `star`
 * and `fetter`. Of each pair only the first names an event.
 */
export const fireSystem: CardSystem = {
  name: "fire",
  screen: UIConst.FIRE,
  switchId: 161,
  types: FireType,
  channels: {
    grade: { push: FirePush.grade, prefix: "grd_", event: "FIRE_GRADE" },
    talent: { push: FirePush.grade, prefix: "tal_" },
    star: { push: FirePush.stars, prefix: "grd_", event: "FIRE_STAR" },
    fetter: { push: FirePush.stars, prefix: "fet_" },
    awake: { push: FirePush.awake, event: "FIRE_AWAKE" },
  },
  useEvent: "FIRE_USE",
  operations: fireOperations,
  gradeAttrs,
  talentsNeedTrack: "fire_1",
  listsPills: true,
  gradeArt: { stars: ["fire_json.fire_star_png", "fire_json.fire_star_empty_png"], backdrop: "fire_bg_jpg" },
  look: { part: "b" },
  art: { card: IconManager.getFireCard, name: (icon) => IconManager.getFireNameIcon(icon, STAR_VARIANT) },
  texts: { name: "fire_name", attrTitle: "trump04" },
};
