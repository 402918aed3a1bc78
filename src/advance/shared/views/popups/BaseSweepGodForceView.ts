import { godForceArt } from "@/advance/godforce/godForceArt";
import { godForceUI } from "@/advance/godforce/views/GodForceUI";
import { App } from "@/core/App";
import { BaseSweepView, type SweepInfo } from "@/widgets/reward/BaseSweepView";

const BADGE_SCALE = 0.7;

/** A fight with the god force of both sides. It stands in place of the power, unless that has decided the fight. */
export class BaseSweepGodForceView extends BaseSweepView<SweepInfo & { god_force: number }> {
  constructor() {
    super("BaseSweepGodForceView");
  }

  protected override initData(): void {
    super.initData();
    const { titleImg, myCapLab, capLab } = this.parts;
    const { cap = 0, god_force: foes = 0 } = this.info ?? {};
    const isByPower = cap > 0;
    if (!isByPower) titleImg.source = godForceArt.sweepTitle;
    const sides = [
      [myCapLab, App.player.playerAttrsInfo.god_force],
      [capLab, foes],
    ] as const;
    for (const [powerLab, value] of sides) {
      powerLab.visible = isByPower;
      const badge = godForceUI({ scaleX: BADGE_SCALE, scaleY: BADGE_SCALE });
      powerLab.parent?.addChild(badge).show(value);
      if (powerLab === capLab) badge.bgTurn();
    }
  }
}
