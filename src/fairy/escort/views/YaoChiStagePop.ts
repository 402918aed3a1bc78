/*
 * Lists the score stages of the day, each with its progress, its goods and a claim. The rows are
 * built anew from the manager's state on every update, so a claim just sends its request and the
 * row changes when the new state comes in.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { hint } from "@/widgets/theme";
import { EscortOp } from "../protocol";
import { isStageClaimed, stageGoods, stageScores } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";

const stageSkin = skin("YaoChiStagePop", () => {
  const stageList = claimList({ height: 400 });
  const frameGroup = popGroup("cptrial4", hint("escort_stage_how", { textAlign: "center" }), stageList);
  return { root: frameGroup, parts: { frameGroup, stageList } };
});

/** What the escorts and robberies of a day earn besides. */
export class YaoChiStagePop extends BasePopFrame<PartsOf<typeof stageSkin>> {
  constructor() {
    super("YaoChiStagePop", stageSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.YAOCHI_INFO_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // map passes the position along with the score, and stageEntry needs both.
    this.parts.stageList.entries = stageScores().map(stageEntry);
  }
}

/**
 * Positions count from 0 and stages from 1. The third score has index 2: its claimed mark is
 * looked up under 2, while its goods and its claim go by stage 3. A score equal to the need has
 * reached the stage.
 */
function stageEntry(need: number, index: number): ClaimEntry {
  const { score, stages } = App.yaochi.yaochiInfo;
  return {
    title: Language.getString("escort_stage", need),
    progress: [score, need],
    rewards: App.fairyroad.prizeOf(stageGoods(index + 1)),
    state: claimStateOf(score >= need, isStageClaimed(stages, index)),
    claim: () => YaoChiMsgProxy.sendYaochi(EscortOp.Stage, index + 1),
  };
}
