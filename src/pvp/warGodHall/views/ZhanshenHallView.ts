/*
 * Shows one hall: its positions from the top, the time left in the week, and a panel for the goods
 * its seat has gathered. Showing the page requests fresh info, while initData fills the list once
 * and draws what the state already holds. FENGSHEN_INFO then runs updateView again, which redraws
 * the countdowns and the income panel from App.zhanshen.state. The rows of the list are not
 * touched by that method, because each ZhanshenStepItem listens for its own events.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { goodsByCounts } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { glassPanel, hint, page, smallButton, smallPrimaryButton, spacing } from "@/widgets/theme";
import { Hall, HallInfo } from "../protocol";
import { HALL_EVENTS, hasIncome } from "../redPoints";
import { seatCounts } from "../rules";
import { ZhanshenHallMsgProxy } from "../ZhanshenHallMsgProxy";
import { ZhanshenStepItem } from "./ZhanshenStepItem";

const hallSkin = skin("ZhanshenHallView", () => {
  const weekTxt = countdown("zhanshenhall4", { endedKey: "familyboss38" });
  const recordBtn = smallButton("zhanshenhall12");
  const rankBtn = smallButton("rank_enter");
  const rules = hint("zhanshenhall_rules");
  const stepList = list({ renderer: ZhanshenStepItem, gap: spacing.sm });
  const noteTxt = hint("zhanshenhall_no_seat", { textAlign: "center" });
  const incomeStrip = rewardStrip({ size: 56, justify: "start" }).set({ flex: 1 });
  const nextTxt = countdown("zhanshenhall_next");
  const claimBtn = smallPrimaryButton("zhanshenhall_claim");
  const incomeGroup = row({ gap: spacing.sm }, incomeStrip, claimBtn);
  return {
    root: page(
      { gap: spacing.sm },
      glassPanel({ gap: spacing.xs }, row({ gap: spacing.sm }, weekTxt, spacer(), recordBtn, rankBtn), rules),
      scroller(stepList).set({ flex: 1 }),
      glassPanel({ gap: spacing.xs }, noteTxt, nextTxt, incomeGroup),
    ),
    parts: { weekTxt, recordBtn, rankBtn, stepList, noteTxt, incomeStrip, nextTxt, claimBtn, incomeGroup },
  };
});

/** A hall: its positions from the top, and what the player's own seat has gathered. */
export class ZhanshenHallView extends BaseUI<PartsOf<typeof hallSkin>> {
  /**
   * The hall stays the same for the life of the view, so the handlers in initEvent can safely
   * capture it once.
   */
  constructor(private readonly hall: Hall) {
    super("ZhanshenHallView", hallSkin);
  }

  pageShown(): void {
    ZhanshenHallMsgProxy.requestInfo(HallInfo.Open);
  }

  protected override initEvent(): void {
    const { recordBtn, rankBtn, claimBtn, nextTxt } = this.parts;
    const { hall } = this;
    this.onTap(recordBtn, () => void App.ui.showPopup("ZhanshenRecordPop", hall));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.FENGSHEN_RANK]));
    this.onTap(claimBtn, () => ZhanshenHallMsgProxy.claim(hall));
    // The view does not work out the next yield by itself. When the countdown ends it requests the
    // info again, and updateView takes the new item and next from the state.
    nextTxt.on("complete", () => ZhanshenHallMsgProxy.requestInfo(HallInfo.Open), this);
    bindRedPoint(claimBtn, () => hasIncome(hall), HALL_EVENTS);
    bindRanksDot(rankBtn, RankType.FENGSHEN_RANK);
    this.refreshOn([GEvent.FENGSHEN_INFO], this.updateView);
  }

  protected override initData(): void {
    const { stepList, rankBtn } = this.parts;
    const { hall } = this;
    rankBtn.visible = hall === Hall.Cross;
    // Positions count from 1 while the index counts from 0, so the first entry of seatCounts
    // becomes position 1. A row gets no holder here and looks it up in the state when it draws.
    stepList.items = seatCounts().map((_, index) => ({ hall, position: index + 1 }));
    this.updateView();
  }

  private updateView(): void {
    const { weekTxt, noteTxt, incomeStrip, nextTxt, incomeGroup } = this.parts;
    const { item, next } = App.zhanshen.state.records[this.hall];
    const earns = hasIncome(this.hall);
    // The countdown takes a point in server time and not a duration, so the seconds left are added
    // to the clock: 500 seconds left at second 1000 give 1500.
    weekTxt.endSecond = App.clock.serverSecond + DateUtil.getEndWeekSec();
    nextTxt.endSecond = next;
    nextTxt.visible = next > 0;
    // The note appears when nothing is running and nothing is waiting. With next at 0 and income
    // present, the strip and the claim button show alone; with next above 0 the countdown shows,
    // together with the strip if there is income.
    noteTxt.visible = next === 0 && !earns;
    incomeStrip.goods = goodsByCounts(item);
    incomeGroup.visible = earns;
  }
}
