import { App } from "@/core/App";
import type { XY } from "@/core/utils/GMath";
import type { Group } from "@/engine";
import { WidgetEffect } from "../widgetEffects";
import { scatterGoods } from "./scatterGoods";

/** A blow on a foe that is struck by taps: it is cut, and pieces of goods burst out of it. */
export function strikeFoe(layer: Group, heart: XY, tid: number, pieces: number): void {
  for (const key of [WidgetEffect.SKILL_PG1SJ, WidgetEffect.SKILL_DUOBAODIAOLUO]) {
    layer.addChild(App.uiEffFactory.getBurst(key, heart.x, heart.y));
  }
  scatterGoods(layer, tid, heart, pieces);
}
