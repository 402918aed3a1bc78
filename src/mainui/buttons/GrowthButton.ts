import { App } from "@/core/App";
import { BarButton } from "./BarButton";

/** Until then every find counts, and each dot shows a newcomer something for the first time. */
const RESTS_FROM_CHAPTER = 20;
const REST_SECONDS = 30 * 60;

/**
 * Leads to a growth system. Hunts bring it a pill or a feather all the time, so after a visit it takes a rest before it
 * calls again, and what has gathered by then is worth another.
 */
export class GrowthButton extends BarButton {
  protected override readonly description = {
    ...this.entry,
    dot: {
      check: () => App.clock.serverSecond >= this.restsUntil && Boolean(this.entry.dot?.check()),
      events: this.entry.dot?.events ?? [],
    },
  };
  private restsUntil = 0;

  protected override click(): void {
    super.click();
    if (App.playerVo.chapter < RESTS_FROM_CHAPTER) return;
    this.restsUntil = App.clock.serverSecond + REST_SECONDS;
    this.showRedPoint = false;
  }
}
