/*
 * Lists the day's boxes with their rewards, and sends a claim for the one that the player opens.
 * `updateView` builds all entries anew from the configured scores and the current info, at the
 * start and after each of two events, so no entry keeps a state of its own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, row, skin, spacer } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bodyText, ONE_LINE } from "@/widgets/theme";
import { FairyPvpMsgProxy } from "../FairyPvpMsgProxy";
import { FairyPvpOp } from "../protocol";
import { boxGoodsKey, isBoxClaimed, stageScores } from "../rules";

const rewardSkin = skin("YunyouRewardPopUI", () => {
  const scoreTxt = bodyText(ONE_LINE);
  const timeTxt = countdown("yunyou_resets_in");
  const boxList = claimList({ height: 520 });
  const frameGroup = popGroup("cptrial4", row(scoreTxt, spacer(), timeTxt), boxList);
  return { root: frameGroup, parts: { frameGroup, scoreTxt, timeTxt, boxList } };
});

/** The boxes that the score of the day opens. */
export class YunyouRewardPopUI extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("YunyouRewardPopUI", rewardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.YUNYOU_STEP_AWARD, GEvent.FAIRY_PVP], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { scoreTxt, timeTxt, boxList } = this.parts;
    scoreTxt.text = Language.getString("yunyou_score", App.yunyou.fairyPvpInfo.dscore);
    // The countdown is given an end on the server's clock rather than a length, and gets it anew
    // with each refresh.
    timeTxt.endSecond = App.clock.serverSecond + DateUtil.getEndDaySec();
    boxList.entries = stageScores().map(boxEntry);
  }
}

/**
 * The score is also what identifies a box. For 60 it makes the goods key `239_60`, its position
 * among the configured scores finds the claimed bit, and the claim sends 60 itself.
 */
function boxEntry(score: number): ClaimEntry {
  const { fairyPvpInfo } = App.yunyou;
  const { dscore } = fairyPvpInfo;
  const color = dscore >= score ? Color.s4eff28 : Color.sff2d2d;
  return {
    title: Language.getString("yunyou12", score, color, dscore, score),
    rewards: App.fairyroad.prizeOf(boxGoodsKey(score)),
    state: claimStateOf(dscore >= score, isBoxClaimed(fairyPvpInfo, score)),
    // Sends the request and changes nothing here; the row follows once an event brings a new
    // state.
    claim: () => FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Claim, score),
  };
}
