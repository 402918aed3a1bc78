import { addEffectNames } from "@/widgets/effects/EffectData";

/** The lantern of a life as it burns, as it is lit and as it goes out. Pure: the content build draws them. */
export const LightEffect = addEffectNames({
  UI_DENG_01: "UI_DENG_01",
  UI_DENG_02: "UI_DENG_02",
  UI_DENG_03: "UI_DENG_03",
});
