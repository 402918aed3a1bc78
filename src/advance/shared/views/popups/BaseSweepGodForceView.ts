import { godForceArt } from "@/advance/godforce/godForceArt";
import { godForceUI } from "@/advance/godforce/views/GodForceUI";
import { App } from "@/core/App";
import { BaseSweepView, type SweepInfo } from "@/widgets/reward/BaseSweepView";

const BADGE_SCALE = 0.7;

/** A fight decided by god force, which shows on both sides in place of the power. */
export class BaseSweepGodForceView extends BaseSweepView<SweepInfo & { god_force: number }> {
  constructor() {
    super("BaseSweepGodForceView");
  }

  protected override initData(): void {
    super.initData();
    const { titleImg, myCapLab, capLab } = this.parts;
    titleImg.source = godForceArt.sweepTitle;
    const sides = [
      [myCapLab, App.player.playerAttrsInfo.god_force],
      [capLab, this.info?.god_force ?? 0],
    ] as const;
    for (const [powerLab, value] of sides) {
      powerLab.visible = false;
      const badge = godForceUI({ scaleX: BADGE_SCALE, scaleY: BADGE_SCALE });
      powerLab.parent?.addChild(badge).show(value);
      if (powerLab === capLab) badge.bgTurn();
    }
  }
}
