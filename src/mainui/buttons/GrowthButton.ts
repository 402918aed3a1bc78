import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { BarButton } from "./BarButton";

const REST_SECONDS = 30 * 60;

/**
 * Leads to a growth system. Hunts bring it a pill or a feather all the time, so after a visit it takes a rest before it
 * calls again, and what has gathered by then is worth another.
 */
export class GrowthButton extends BarButton {
  protected override calls(dot: RedDot): boolean {
    return super.calls(dot) && App.seenDots.secondsSinceVisit(this.btnType) >= REST_SECONDS;
  }
}
