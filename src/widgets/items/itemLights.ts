import { CENTER } from "@/engine";
import { EffectData } from "../effects/EffectData";
import { type LoopingEffect, loopingEffect } from "../effects/LoopingEffect";
import { frameMetrics } from "../theme";

/** The square that the lights run round. */
const LIT_SIDE = 52;

/**
 * Lights for a great prize, which chase round its icon.
 * @param side The icon's. Its own parts are laid out at its full size, whatever size it shows at.
 */
export function itemLights(shine = true, side: number = frameMetrics.slotSize): LoopingEffect {
  const scale = side / LIT_SIDE;
  return loopingEffect({ ...CENTER, scaleX: scale, scaleY: scale, key: shine ? EffectData.ITEM_SAOGUANG : undefined });
}
