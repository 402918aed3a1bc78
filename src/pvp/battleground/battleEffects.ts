import { addEffectNames } from "@/widgets/effects/EffectData";

/** Blazes behind the foe to take revenge on. */
export const BattleEffect = addEffectNames({ REVENGE: "ui_fuchou" });
