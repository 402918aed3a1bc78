/*
 * Keeps the latest state of the lucky draws, which LuckyDrawMsgProxy replaces whole, and answers
 * questions about a page with a default where a value is absent. The recharge page lives in
 * drawData2, the other three in drawData, and getPage hides that split.
 */
import { singleton } from "@/core/utils/singleton";
import { type LuckyData, LuckyPage, type LuckyPageInfo } from "./protocol";

const NO_DATA: LuckyData = { pages: {} };

/** The lucky draws (`App.luckyDraw`). */
export class LuckyDrawManager {
  drawData: LuckyData = NO_DATA;
  drawData2: LuckyData = NO_DATA;
  /** Since login, the day's recharge draw has not been looked at. */
  isLogin = true;

  static get instance(): LuckyDrawManager {
    return singleton(LuckyDrawManager);
  }

  getPage(page: LuckyPage): LuckyPageInfo {
    return (page === LuckyPage.Recharge ? this.drawData2 : this.drawData).pages[page] ?? {};
  }

  getLastRewardIndex(page: LuckyPage): number {
    return this.getPage(page).index ?? 0;
  }

  isDrawOver(page: LuckyPage): boolean {
    return this.getPage(page).over ?? false;
  }

  getRemainCapDrawCount(): number {
    return this.getPage(LuckyPage.Power).left ?? 0;
  }

  isHaveDayDraw(page: LuckyPage): boolean {
    return this.getPage(page).done ?? false;
  }

  getDayHaveRecharge(page: LuckyPage): number {
    return this.getPage(page).charged ?? 0;
  }

  /**
   * An unknown target is infinite; with 0, a player who has paid nothing would count as having
   * earned the draw.
   */
  getTargetCharge(page: LuckyPage): number {
    return this.getPage(page).target ?? Number.POSITIVE_INFINITY;
  }
}
