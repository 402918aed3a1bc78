/*
 * Registers one effect name and exports what the registration gives back for it.
 */
import { addEffectNames } from "@/widgets/effects/EffectData";

export const { shenjiang_yuel: AWAKE_MOON } = addEffectNames({ shenjiang_yuel: "awake_moon" });
