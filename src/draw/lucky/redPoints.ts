/*
 * Decides when a lucky page has a draw to offer, for the red points as well as for the views and
 * the bar button. The exported checks are wrapped in whileOpen with the feature's switch.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { LUCKY_SWITCH, LuckyPage } from "./protocol";
import { cardOf } from "./rules";

export const LUCKY_EVENTS: readonly EventName[] = ["LUCKYDRAW_UPDATE", "DAY_HIDE_RED", "PRIVILEGE_CARD_UPDATE"];

/**
 * Pages 1 and 2 ask for no card and pass; page 3 asks for card 2 and page 4 for card 3.
 */
export const hasCard = (page: LuckyPage): boolean => {
  const card = cardOf(page);
  return card === 0 || App.pc.getActvieStatus(card);
};

/** Whether the day's recharge, and the card if one is asked for, allow the day's draw. */
export const isDayDrawEarned = (page: LuckyPage): boolean =>
  hasCard(page) && App.luckyDraw.getDayHaveRecharge(page) >= App.luckyDraw.getTargetCharge(page);

/** Whether the day's draw is earned and not yet made. */
export const isDayDrawLeft = (page: LuckyPage): boolean => !App.luckyDraw.isHaveDayDraw(page) && isDayDrawEarned(page);

function checkLuckyDrawRed(page: LuckyPage): boolean {
  const { luckyDraw } = App;
  if (page === LuckyPage.Power) return luckyDraw.getRemainCapDrawCount() > 0;
  // The recharge page shows a dot after login even with nothing earned, until its frame clears
  // isLogin or the day's draw is done.
  const isNews = page === LuckyPage.Recharge && luckyDraw.isLogin && !luckyDraw.isHaveDayDraw(page);
  return isNews || isDayDrawLeft(page);
}

export const luckyChecks = {
  checkLuckyDrawRed: whileOpen(LUCKY_SWITCH, checkLuckyDrawRed),
  checkLuckyEnterRed: whileOpen(LUCKY_SWITCH, () =>
    [LuckyPage.Power, LuckyPage.SecondCard, LuckyPage.ThirdCard].some(checkLuckyDrawRed),
  ),
};
