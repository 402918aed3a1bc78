/*
 * Lists the score stages of the mine with their rewards and claim buttons. Each update of the
 * mine's info rebuilds the entries from the current score and claim record, so a claim only sends
 * its option and leaves the redrawing to that event.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineOption } from "../protocol";
import { isStageClaimed, stageGoods, stageScores } from "../rules";

const stageSkin = skin("MineStagePop", () => {
  const stageList = claimList({ height: 560 });
  const frameGroup = popGroup("mine_stages", stageList);
  return { root: frameGroup, parts: { frameGroup, stageList } };
});

/** What the score of a week earns on its way. */
export class MineStagePop extends BasePopFrame<PartsOf<typeof stageSkin>> {
  constructor() {
    super("MineStagePop", stageSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.MINE_INFO_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.parts.stageList.entries = stageScores().map(stageEntry);
  }
}

/**
 * Stages count from 0 in isStageClaimed() but from 1 in stageGoods() and in the message: the entry
 * at index 0 shows the goods of stage 1 and claims stage 1. A score equal to need is enough.
 */
function stageEntry(need: number, index: number): ClaimEntry {
  const { score, mcsr } = App.mine.mineInfo;
  return {
    title: Language.getString("mine16", need),
    progress: [score, need],
    rewards: previewGoods(stageGoods(index + 1)),
    state: claimStateOf(score >= need, isStageClaimed(mcsr, index)),
    claim: () => MineMsgProxy.sendMineOption(MineOption.Stage, index + 1),
  };
}
