import { iconPath } from "@/core/resources/iconPath";
import { addEffectNames } from "@/widgets/effects/EffectData";

/** The light that drifts about the palace, and that behind an activated pyx. */
export const PalaceEffect = addEffectNames({
  LINGXIAO_BG_EFFECT: "lingxiao_bg",
  LINGXIAO_SHENGQI: "lingxiao_shengqi",
});

export const palaceArt = {
  building: iconPath<[type: number]>("pvp/palace"),
};
