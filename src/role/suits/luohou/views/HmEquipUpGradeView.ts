/*
 * Hides the one-key button once the base page is built, and ripples each column as a whole where
 * `LinePage` lets the tiles play their own tweens.
 */
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import type { SuitLine } from "../SuitLine";
import { LuohouUpGradeView } from "./LuohouUpGradeView";

/** Harmony parts are upgraded only one by one. */
export class HmEquipUpGradeView extends LuohouUpGradeView {
  constructor(suit: SuitLine) {
    super(suit, "HmEquipUpGradeView");
    this.parts.oneKeyBtn.visible = false;
  }

  protected override playEntrance(): void {
    for (const column of this.parts.columns) TweenPlugin.showCircleRippleTween(column);
  }
}
