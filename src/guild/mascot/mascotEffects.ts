import { addEffectNames } from "@/widgets/effects/EffectData";

/** Fireworks over the mascot. Loops. */
export const { UI_YANHUA } = addEffectNames({ UI_YANHUA: "ui_yanhua" });
