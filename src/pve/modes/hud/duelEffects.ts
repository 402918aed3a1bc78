import { addEffectNames } from "@/widgets/effects/EffectData";

/** Strip: the sign between two who fight, in which lightning flickers. */
export const { PVP_VS } = addEffectNames({ PVP_VS: "pvp_vs" });

/** The size at which it is drawn. */
export const VERSUS_SIZE = 84;
