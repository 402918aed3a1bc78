/*
 * Shows a trial's lottery results from `App.bt.resultInfo` and adds the trial's score beside them.
 * The cards read the same field that `clearResult` empties, so the two must keep naming one place.
 */
import { App } from "@/core/App";
import { FallFairyLotteryCard } from "@/pve/fallFairy/results/FallFairyLotteryCard";
import { FallFairyLotteryPop } from "@/pve/fallFairy/results/FallFairyLotteryPop";

class BTTLotteryCard extends FallFairyLotteryCard {
  protected override get resultInfo() {
    return App.bt.resultInfo;
  }
}

/** The cards of a trial, and what the climb has earned besides. */
export class BtTrialLotteryPop extends FallFairyLotteryPop {
  constructor() {
    super("BtTrialLotteryPop", BTTLotteryCard);
  }

  protected override clearResult(): void {
    App.bt.resultInfo = {};
  }

  protected override showScore(): void {
    super.showScore();
    const { trialScoreInfo: score } = App.bt;
    // Without a trial score, the display stays as the inherited method left it.
    if (!score) return;
    this.parts.scoreIcon.set({ visible: true, goodsTid: score.tid });
    this.parts.scoreTxt.set({ visible: true, text: `+${score.count}` });
  }
}
