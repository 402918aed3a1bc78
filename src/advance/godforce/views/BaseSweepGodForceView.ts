/*
 * Replaces the power labels of the sweep screen with god force views, one for the player and one
 * for the foe.
 */
import { App } from "@/core/App";
import { BaseSweepView, type SweepInfo } from "@/widgets/reward/BaseSweepView";
import { godForceAttrView } from "./GodForceAttrView";

interface GodForceSweepInfo extends SweepInfo {
  god_force: number;
}

/** A fight decided by god force alone. */
export class BaseSweepGodForceView extends BaseSweepView<GodForceSweepInfo> {
  constructor() {
    super("BaseSweepGodForceView");
  }

  protected override initData(): void {
    super.initData();
    const { myInfoGroup, myCapLab, defaultInfoGroup, capLab } = this.parts;
    myCapLab.visible = capLab.visible = false;
    myInfoGroup.addChild(godForceAttrView({ value: App.player.playerAttrsInfo.god_force }));
    // Without sweep info the value is undefined, which GodForceAttrView treats as 0 and hides.
    defaultInfoGroup.addChild(godForceAttrView({ value: this.info?.god_force }));
  }
}
