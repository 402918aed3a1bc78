/*
 * Gives the income popups their common behaviour: time, goods, and a button whose label, dot and
 * cost follow the operation that App.raid allows. Subclasses draw the goods in updateReward.
 * Nothing is changed here after a tap; collectIncome sends the request, and the events that follow
 * redraw the view.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors } from "@/widgets/theme";
import { collectIncome } from "../collectIncome";
import { OpType } from "../RaidManager";
import { RaidMsgProxy } from "../RaidMsgProxy";
import { incomeGoods } from "../rules";
import type { IncomeParts } from "./incomePops.skin";

/** The waiting income, and one button that receives it and after that sweeps. */
export abstract class IncomePop<Parts extends IncomeParts> extends BasePopFrame<Parts> {
  /** Doubled, a tap that receives the income would go on to sweep. */
  private readonly guard = new TapGuard();

  protected override initData(): void {
    this.onTap(this.parts.autoBtn, () => this.guard.accept() && collectIncome());
    // The listeners are in place before offlineInfo asks for a fresh record, so its answer redraws
    // the view. Meanwhile the view shows the record already held. POINT_CHANGE is needed because
    // the cost shows the player's points.
    this.refreshOn([GEvent.OFFLINE_REWARD_INFO, GEvent.RAID_INFO_UPDATE, GEvent.POINT_CHANGE], this.updateView);
    this.updateView();
    RaidMsgProxy.offlineInfo();
  }

  /** Shows the kinds that have been earned. */
  protected abstract updateReward(income: GoodsAmount[]): void;

  /**
   * The time shown stops at one day, since elapsed is capped there, however long the player was
   * away.
   */
  private updateView(): void {
    const { offliner, elapsed } = App.raid;
    this.parts.timeTxt.richText = Language.getString("offline19", DateUtil.formatDateBySec5_6(elapsed));
    this.updateReward(incomeGoods(offliner));
    this.updateBtnStatus();
  }

  /**
   * Receiving comes before any sweep, so the label and cost turn to the sweep once no income
   * waits. With no sweeps configured the button is hidden.
   */
  protected updateBtnStatus(): void {
    const { autoBtn, costTxt, costIcon } = this.parts;
    const { opType, offer } = App.raid;
    const { point } = App.playerVo;
    autoBtn.visible = opType !== OpType.None;
    autoBtn.label = Language.getString(opType === OpType.Receive ? "104" : "arena13");
    showRedPoint(autoBtn, opType === OpType.Receive || opType === OpType.FreeSweep);
    costIcon.set({ visible: opType === OpType.PaidSweep, goodsTid: Currency.point });

    // Each case sets the text anew, and the last one clears it, so that no cost from an earlier
    // sweep stays beside a button that now receives.
    if (opType === OpType.FreeSweep) costTxt.set({ text: Language.getString("task42"), textColor: colors.gain });
    else if (opType === OpType.Exhausted)
      costTxt.set({ text: Language.getString("arena13_1"), textColor: colors.textMuted });
    else if (opType === OpType.PaidSweep && offer) {
      // At a price of 350, 350 points show in the gain colour and 349 in the warning colour,
      // matching the test in collectIncome.
      costTxt.text = `${StringUtil.formatNumber_4(point)}/${offer.price}`;
      costTxt.textColor = point >= offer.price ? colors.gain : colors.warning;
    } else costTxt.text = "";
  }
}
