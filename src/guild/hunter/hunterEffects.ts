import { addEffectNames } from "@/widgets/effects/EffectData";

/** The cut that the prey takes, and the coins that it drops. */
export const HunterEffect = addEffectNames({
  SKILL_PG1SJ: "skill_pg1sj",
  SKILL_DUOBAODIAOLUO: "skill_duobaodiaoluo",
});
