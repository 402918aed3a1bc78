/*
 * Builds the frame of a server's first days: one tab for each day that has begun, and within it
 * the pages for goals, gifts and group buy. The list of tabs is a function of the server day, so
 * it can grow while the frame is open. When the day changes, the frame moves on to the new day or
 * closes after the last.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { getNsgTabImg } from "../nsgArt";
import { getNsgTaskPoint, NSG_EVENTS } from "../redPoints";
import { isThemeDayOpen, themeDays } from "../rules";
import { NSGgiftWelfareView } from "./NSGgiftWelfareView";
import { NSGStepView } from "./NSGStepView";
import { NSGTeamView } from "./NSGTeamView";

/** Only today's tabs call for attention. */
const dotOf = (day: number, check: () => boolean) => ({
  // The shared checks look at today's offers whatever tab asks, so without comparing the day first
  // each day's tab would light up for today's gifts.
  check: () => day === DateUtil.openServerDay() && check(),
  events: NSG_EVENTS,
});

const pagesOf = (day: number): Tab[] => [
  { key: 1, label: "nsg_goals", page: () => new NSGStepView(day), redDot: dotOf(day, () => getNsgTaskPoint(day)) },
  {
    key: 2,
    label: "nsg_gifts",
    page: () => new NSGgiftWelfareView(day),
    redDot: dotOf(day, () => RedPointUtils.getNsgGiftWelfatePoint()),
  },
  {
    key: 3,
    label: "nsg_team",
    page: () => new NSGTeamView(day),
    redDot: dotOf(day, () => RedPointUtils.getNsgTeamWelfarePoint()),
  },
];

const dayTab = (day: number): Tab => ({
  key: day,
  label: `nsg_day_${day}`,
  title: "nsg_title",
  name: `nsg_day_${day}`,
  icon: (selected) => getNsgTabImg(day, selected),
  page: () => new SubTabView("NSGDayView", pagesOf(day)),
  redDot: dotOf(day, () => RedPointUtils.getNsgRedPoint()),
});

/** The first days of a server, each with a tab from its morning on. It opens on today's. */
export class NServerGrowFrame extends TabFrame {
  constructor(id: string) {
    // Days to come get no tab, and days past the last theme add none: with 7 themes, day 3 counts
    // 3 and day 9 counts 7.
    super(id, () => sequence(Math.min(DateUtil.openServerDay(), themeDays()), 1).map(dayTab));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.NSG_DAY_CHANGE], this.dayChanged);
  }

  protected override defaultTab(): TabKey {
    return DateUtil.openServerDay();
  }

  /**
   * The pager is refreshed before the selection, because the tab of the new day is not in the list
   * built the day before.
   */
  private dayChanged(): void {
    const today = DateUtil.openServerDay();
    this.pager.refresh();
    if (isThemeDayOpen(today, today)) this.pager.select(today);
    else App.ui.close(this.id);
  }
}
