/*
 * Offers two ways to take on a world's boss: a fight on its map, or a sweep that is a mere request
 * to the server. Both buttons are bound through the same cost display, and `showActions` decides
 * which of them can be seen.
 */
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { type TimeBossRecord, TimeBossTab } from "../protocol";
import { timeChecks } from "../redPoints";
import { TimePlayMsgProxy } from "../TimePlayMsgProxy";
import { TimeBossPage } from "./TimeBossPage";

/** The page on which a world's boss is fought. Once it has been, the best fight can be repeated without another. */
export class MoonTimeTravelView extends TimeBossPage {
  constructor() {
    super("MoonTimeTravelView");
  }

  protected override initView(): void {
    this.addSeal();
  }

  protected override initEvent(): void {
    super.initEvent();
    const { cost, challengeBtn, sweepBtn } = this.parts;
    // Reads `curType` at each check, so the dot follows the world shown.
    const redDot = () => timeChecks.checkTimeBossRpByType(this.curType);
    cost.bind(challengeBtn, () => this.challenge(), { redDot });
    const sweep = () => {
      if (this.camp) TimePlayMsgProxy.sweepBoss(this.camp.tid);
    };
    cost.bind(sweepBtn, sweep, { redDot });
  }

  protected showActions({ best }: TimeBossRecord, isStanding: boolean): void {
    this.parts.challengeBtn.visible = isStanding;
    // A boss never fought has `best` 0 and offers the challenge alone.
    this.parts.sweepBtn.visible = isStanding && best > 0;
  }

  private challenge(): void {
    // While the scene cannot switch, `enterCamp` is given no camp.
    enterCamp(App.scene.isCanSwitc() ? this.camp : undefined, {
      checks: [usualChecks.reached],
      back: [UIConst.TIME_BOSS, TimeBossTab.Fight, this.curType],
    });
  }
}
