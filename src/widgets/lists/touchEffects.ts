import { addEffectNames } from "../effects/EffectData";

/** The sparks under a finger. Pure: the content build draws them. */
export const TOUCH_EFFECTS: readonly string[] = Object.values(
  addEffectNames(Object.fromEntries(Array.from({ length: 8 }, (_, n) => [`MOUSE_DOWN_${n}`, `mouse_down_${n}`]))),
);
