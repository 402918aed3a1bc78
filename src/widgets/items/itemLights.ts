import { CENTER } from "@/engine";
import { EffectData } from "../effects/EffectData";
import { type LoopingEffect, loopingEffect } from "../effects/LoopingEffect";
import { frameMetrics } from "../theme";

/** The square that the lights run round. */
const LIT_SIDE = 52;
/** An icon's parts are laid out at its full size, whatever size it shows at. */
const SCALE = frameMetrics.slotSize / LIT_SIDE;

/** Lights for a great prize, which chase round the icon that they are a part of. */
export function itemLights(shine = true): LoopingEffect {
  return loopingEffect({ ...CENTER, scaleX: SCALE, scaleY: SCALE, key: shine ? EffectData.ITEM_SAOGUANG : undefined });
}
