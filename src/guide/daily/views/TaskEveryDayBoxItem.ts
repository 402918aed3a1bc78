/*
 * Draws one segment of the activity track, with its progress and its box, and opens the box's
 * window on a tap. It keeps no state beyond the two targets in its data: activity and claimed
 * boxes are read from App.playerVo at each update, and the two player events bring about the next
 * one.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { inPercent } from "@/core/utils/shares";
import { claimStateOf } from "@/widgets/kit/claimState";
import { BaseProBoxItem } from "@/widgets/rows/BaseProBoxItem";
import { DailyMsgProxy } from "../DailyMsgProxy";
import { boxGoods } from "../rules";
import { ClaimBoxPop } from "./ClaimBoxPop";

interface BoxNode {
  lastTarget: number;
  curTarget: number;
}

/** One box of the day's activity track. */
export class TaskEveryDayBoxItem extends BaseProBoxItem<BoxNode> {
  protected override initEvent(): void {
    this.onTap(this.parts.boxBtn, this.__getBtnHandler);
    this.refreshOn([GEvent.ACVALUE_CHANGE, GEvent.ACVALUE_REWARD_CHANGE]);
  }

  protected updateView({ lastTarget, curTarget }: BoxNode): void {
    const { boxBtn, hasImg, progressImg, proLab } = this.parts;
    const { acvalue, acbox } = App.playerVo;
    proLab.text = String(curTarget);
    // acbox is the highest target taken, so one comparison settles any box: at acbox 60 the boxes
    // for 30 and 60 are taken and the one for 90 is not.
    boxBtn.state = claimStateOf(acvalue >= curTarget, acbox >= curTarget);
    hasImg.visible = acbox >= curTarget;
    // Measures this segment alone: from 30 to 60 with an activity of 45, it is 15 of 30, or half.
    progressImg.value = inPercent(acvalue - lastTarget, curTarget - lastTarget);
  }

  private __getBtnHandler(): void {
    const target = this.data?.curTarget ?? 0;
    // A box already taken opens nothing. Missing data gives target 0, which ends here too, as
    // acbox is then at least as high.
    if (App.playerVo.acbox >= target) return;
    App.ui.popup(null, ClaimBoxPop, null, {
      note: Language.getString("daily_box_note", target, App.playerVo.acvalue),
      rewards: boxGoods(target),
      state: this.parts.boxBtn.state,
      claim: () => DailyMsgProxy.claimBox(target),
    });
  }
}
