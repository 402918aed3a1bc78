/*
 * Describes the three tabs fed by the reward hall: captions, lazily loaded pages and red dots. The
 * dots run the same step functions as the pages, so a dot and the rows under it judge a reward
 * alike.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ClaimState } from "@/widgets/kit/claimState";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { type HallStep, isWaiting, loginSteps, onlineSteps, weeklySteps } from "./hallRules";
import { type HallInfo, WELFARE_SWITCH, WelfareTab } from "./protocol";

/**
 * Reads the hall inside the check, so each run sees the latest counts and masks. One claimable
 * step is enough to light the dot.
 */
const dotOf = (steps: (hall: HallInfo) => HallStep[]): RedDot => ({
  check: whileOpen(WELFARE_SWITCH, () => steps(App.rewardHall).some(isWaiting)),
  events: [GEvent.REWARD_HALL_UPDATE],
});

export const hallTabs: readonly Tab[] = [
  {
    key: WelfareTab.Logins,
    order: WelfareTab.Logins,
    name: "loginTab",
    label: "hall_login_tab",
    title: "hall_login_title",
    page: lazyPage("SevenLoginView", () => import("./views/SevenLoginView")),
    // The tab goes once all seven are claimed. With 5 days and mask 31, days 6 and 7 are still
    // unreached and keep it; at mask 127 it is gone.
    shown: () => loginSteps(App.rewardHall).some(({ state }) => state !== ClaimState.Claimed),
    redDot: dotOf(loginSteps),
  },
  {
    key: WelfareTab.OnlineTime,
    order: WelfareTab.OnlineTime,
    name: "onlineTab",
    label: "hall_online_tab",
    title: "hall_online_title",
    page: lazyPage("OnlineTimeView", () => import("./views/OnlineTimeView")),
    redDot: dotOf(onlineSteps),
  },
  {
    key: WelfareTab.WeeklyCard,
    order: WelfareTab.WeeklyCard,
    name: "weeklyTab",
    label: "hall_weekly_tab",
    title: "hall_weekly_title",
    page: lazyPage("WeeklyCardView", () => import("./views/WeeklyCardView")),
    redDot: dotOf(weeklySteps),
  },
];
