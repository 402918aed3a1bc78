/*
 * Shows Athena's health from `App.towerDefend` as a red bar that follows UPDATE_ATHENA_HP and
 * ignores touches.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, type PartsOf, skin } from "@/engine";
import { progressBar } from "@/widgets/theme";

const WIDTH = 150;

const barSkin = skin("AthenaDefendHpPro", () => {
  // The maximum equals the manager's full health, so the value is already a percentage and 35
  // reads as "35%".
  const healthBar = progressBar({ tone: "red", labelled: true, width: WIDTH, maximum: 100 });
  healthBar.labelFunction = (value) => `${value}%`;
  return { root: group({ width: WIDTH, height: 22 }, healthBar), parts: { healthBar } };
});

/** Athena's health in per cent. */
export class AthenaDefendHpPro extends BaseUI<PartsOf<typeof barSkin>> {
  constructor() {
    super("AthenaDefendHpPro", barSkin);
    this.touchEnabled = this.touchChildren = false;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.UPDATE_ATHENA_HP], this.updateView);
    // No event comes until Athena is first hurt, so the bar has to be filled once by hand.
    this.updateView();
  }

  private updateView(): void {
    const { athenaHp } = App.towerDefend;
    this.parts.healthBar.value = athenaHp;
  }
}
