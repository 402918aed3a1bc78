/** Pure: the content build draws the effects under these keys. */
import { addEffectNames } from "@/widgets/effects/EffectData";

const names = {
  /** A unit appears. Played at its feet, as are the next two. */
  SHOW_EFFECT: "unit_appear",
  DIE_EFFECT: "unit_die",
  /** A dash sets off. */
  EFFECT_TUCI: "unit_dash",
  /** Stars round the head of a stunned unit. Loops. */
  DIZZY: "buff_dizzy",
  /** Played on a body at each tick of its damage over time. */
  BURNING: "buff_burning",
  POISONED: "buff_poisoned",
  FIRE_SKILL_CAST: "cast_fire",
  /** The ground of the skill title, from its top-left corner. */
  SKILL_TIPS: "skill_tips",
};
type Names = typeof names;

declare module "@/widgets/effects/EffectData" {
  interface EffectNames extends Names {}
}

export const FightEffects = addEffectNames(names);
