import { addEffectNames } from "../effects/EffectData";

/** The effects that decorate frames. Pure: the content build draws them. */
export const FrameEffect = addEffectNames({
  UI_MOON: "ui_moon",
  UI_XIAJIAOLIZI: "ui_xiajiaolizi",
  FRAME_DI: "frame_di",
  ACTIVE_EFFECT2: "active_effect2",
});
