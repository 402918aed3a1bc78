/*
 * The page shared by both tracks of the week pack. Everything on it is drawn by selectDay, which
 * is reached from a tap on a day, from the events and from the end of the countdown. It reads the
 * state from App.wp and keeps just the chosen day, which claim later sends.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { DAY_SECONDS } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { WeekTrack } from "../protocol";
import { DayStatus } from "../rules";
import { WeekPackMsgproxy } from "../WeekPackMsgproxy";
import { weekPageSkin } from "./weekPageSkin";

/** A track of the week pack: its seven days, and what the chosen one gives. */
export abstract class WeekPageView extends BaseUI<PartsOf<ReturnType<typeof weekPageSkin>>> {
  protected day = 0;
  private readonly guard = new TapGuard();

  constructor(
    id: string,
    private readonly svip: boolean,
  ) {
    super(id, weekPageSkin(id));
  }

  protected override initData(): void {
    const { days, getBtn, nextTimeLab } = this.parts;
    // The items are indexed from 0 and the days from 1.
    for (const [index, item] of days.entries()) this.onTap(item, () => this.selectDay(index + 1));
    // The method is looked up on the instance, so a subclass's override of claim is what gets
    // registered.
    this.onTap(getBtn, this.claim);
    this.refreshOn([GEvent.WEEK_PACK], this.weekPackInfoUpdate);
    // A new grade changes what is due but not which days are claimed, so the player's choice of
    // day is kept.
    this.refreshOn([GEvent.VIP_INFO_UPDATE], () => this.selectDay(this.day));
    this.addEnginEvent(nextTimeLab, "complete", () => this.selectDay(this.day));
    this.weekPackInfoUpdate();
  }

  protected weekPackInfoUpdate(): void {
    // Moves the page on after a claim. With 3 login days and day 1 claimed it shows day 3; once
    // that is claimed too, day 2.
    this.selectDay(App.wp.getCanCompDay(this.svip));
  }

  private selectDay(day: number): void {
    const { svip, parts } = this;
    const [, , , goodsId] = App.wp.getBigReward(day, svip);
    const status = App.wp.getStatusByDay(day, svip);
    this.day = day;
    if (goodsId) parts.stage.show(new GoodsInfo(goodsId, 1));
    parts.awardList.goods = App.wp.getRewardsByDay(day, svip);
    parts.haveBuyImg.visible = status === DayStatus.Claimed;
    // The status ignores the player's grade, so the button also appears on an SVIP track that is
    // not open to him. The red point does ask for the grade and stays off then.
    parts.getBtn.visible = status === DayStatus.Claimable;
    parts.nextTimeLab.visible = status === DayStatus.Locked;
    parts.nextTimeLab.endSecond = status === DayStatus.Locked ? this.unlockSecond(day) : undefined;
    showRedPoint(parts.getBtn, RedPointUtils.checkWeekItemRed(day, svip));
    for (const [index, item] of parts.days.entries()) {
      // Has to precede the next call, which copies it to the highlight.
      item.selected = index + 1 === day;
      item.setDayAndIsSVip(index + 1, svip);
    }
  }

  private unlockSecond(day: number): number {
    // The full days to wait beyond today. With 1 login day, day 2 gives 0 and day 4 gives 2. It is
    // called for locked days alone, so the difference is at least 1.
    const daysBetween = Math.max(0, day - App.wp.getLoginDay(this.svip)) - 1;
    return App.clock.serverSecond + daysBetween * DAY_SECONDS + DateUtil.getEndDaySec();
  }

  protected claim(): void {
    if (this.guard.accept()) {
      WeekPackMsgproxy.requestGetReward(this.svip ? WeekTrack.Svip : WeekTrack.Normal, this.day);
    }
  }
}
