import { addEffectNames } from "../effects/EffectData";

/** Pure: the content build draws them. */
export const RewardEffect = addEffectNames({ js_baodian2: "js_baodian2" });
