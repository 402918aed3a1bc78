import { addEffectNames } from "@/widgets/effects/EffectData";

/** Pure: the content build draws it. */
export const BondEffect = addEffectNames({ RED_THREAD: "red_thread" });
