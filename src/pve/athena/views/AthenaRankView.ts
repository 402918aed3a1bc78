/*
 * Shows the world ranking that `ATHENA_RANK` sets up, with one addition: a button at the top left
 * of the stage that opens `AthenaChildRewardPop` when it is tapped.
 */
import { App } from "@/core/App";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import { smallButton } from "@/widgets/theme";
import { ATHENA_RANK } from "../athenaRank";
import { AthenaChildRewardPop } from "./AthenaChildRewardPop";

/** Whom Athena favours the most. */
export class AthenaRankView extends WorldRankView {
  constructor() {
    super(ATHENA_RANK);
  }

  protected override initView(): void {
    const rewardBtn = this.parts.stage.addChild(smallButton("athenaChild9", { left: 0, top: 0 }));
    this.onTap(rewardBtn, () => void App.ui.popup(null, AthenaChildRewardPop));
  }
}
