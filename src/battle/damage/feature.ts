/*
 * Declares the classes pooled for damage: the five motions that styles name, and the buff word.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { DamageBuffTxt } from "./DamageBuffTxt";
import { DamageBigSkill, DamageBruise, DamageCommon, DamageCrit, DamageShikigame } from "./damageMotions";

export default defineFeature({
  pools: [DamageCommon, DamageCrit, DamageShikigame, DamageBigSkill, DamageBruise, DamageBuffTxt],
});
