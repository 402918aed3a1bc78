import { iconPath } from "@/core/resources/iconPath";
import { addEffectNames } from "@/widgets/effects/EffectData";

/** The light that drifts about the palace. */
export const PalaceEffect = addEffectNames({ LINGXIAO_BG_EFFECT: "lingxiao_bg" });

export const palaceArt = {
  building: iconPath<[type: number]>("pvp/palace"),
};
