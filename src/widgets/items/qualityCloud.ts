import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { MeanEffect } from "../effects/MeanEffect";
import { WidgetEffect } from "../widgetEffects";

const OVERHANG = 17;

/** The strip that drifts round the icon of a quality; most have none. */
export function cloudOf(quality: number): string | undefined {
  if (quality < GoodsQuality.QUALITY_9 || quality >= GoodsQuality.QUALITY_99) return undefined;
  return quality <= GoodsQuality.QUALITY_10 ? WidgetEffect.UI_QUA_BAIYUN : WidgetEffect.UI_QIA_CAIYUN;
}

export function createCloud(): MeanEffect {
  return new MeanEffect().set({ x: -OVERHANG, y: -OVERHANG, includeInLayout: false });
}
