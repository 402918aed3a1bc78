import { addEffectNames } from "@/widgets/effects/EffectData";
import { LampKind } from "./protocol";

/** Pure: the content build draws the effects under these keys. */
const LampFlame = addEffectNames({
  LAMP_FIRE: "lamp_flame_fire",
  LAMP_SOUL: "lamp_flame_soul",
});

/** What burns behind the great prize. */
export const LampEffect: Record<LampKind, string> = {
  [LampKind.Fire]: LampFlame.LAMP_FIRE,
  [LampKind.WeaponSoul]: LampFlame.LAMP_SOUL,
};
