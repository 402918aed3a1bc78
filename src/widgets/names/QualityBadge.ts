/*
 * Shows a quality as a still picture or as an animation, both kept as children for the badge's
 * whole life. Each call of `show` looks for a strip in one of two tables and switches the other
 * child off, so one badge can be reused as its quality changes.
 */
import { Group, image } from "@/engine";
import { builder } from "../builder";
import { MeanEffect } from "../effects/MeanEffect";
import { WidgetEffect } from "../widgetEffects";

const SIDE = 34;
/** The animated badges are drawn larger, round their middle. */
const SHINING = { x: -12, y: -16, scaleX: 0.65, scaleY: 0.65, includeInLayout: false } as const;

/** The seal of a quality, which shines from the seventh on. */
export class QualityBadge extends Group {
  private readonly still = this.addChild(image({ width: SIDE, height: SIDE }));
  private readonly shining = this.addChild(new MeanEffect().set(SHINING));

  constructor() {
    super();
    this.set({ width: SIDE, height: SIDE, touchChildren: false });
  }

  show(quality: number, isLegend = false): void {
    const effect = (isLegend ? WidgetEffect.LEGENDSKGM_QUA_BIG : WidgetEffect.QUA_BIG_EFF)[quality];
    // A quality without a strip, such as 6 in the plain table, gets game_b_qua_6_png.
    this.still.source = effect ? null : `game_json.game_b_qua_${quality}_png`;
    this.shining.visible = effect !== undefined;
    if (effect) this.shining.start(effect);
    else this.shining.stop();
  }
}

export const qualityBadge = builder(QualityBadge);
