import { CENTER } from "@/engine";
import { EffectData } from "../effects/EffectData";
import { type LoopingEffect, loopingEffect } from "../effects/LoopingEffect";
import { frameMetrics } from "../theme";

/** The square that the lights run round. */
const LIT_SIDE = 52;
const SCALE = frameMetrics.slotSize / LIT_SIDE;

/** Lights that chase round an item icon. */
export const itemLights = (): LoopingEffect =>
  loopingEffect({ ...CENTER, scaleX: SCALE, scaleY: SCALE, key: EffectData.ITEM_SAOGUANG });
