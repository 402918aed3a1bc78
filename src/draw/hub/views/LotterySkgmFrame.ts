import { activityTab } from "@/activity/frame/activityTab";
import { listedActivities } from "@/activity/frame/listedActivities";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { LotterySkgmGoldView } from "@/draw/gold/views/LotterySkgmGoldView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DRAW_GROUP, DrawPage } from "../protocol";
import { DRAW_EVENTS, goldRed } from "../redPoints";

const LAST = 9;

/** The hub of the draws, and of their activities. The moon box and others add their pages by `addHubTab`. */
export class LotterySkgmFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      () => [
        {
          key: DrawPage.Gold,
          label: "lottery_tab_gold",
          page: () => new LotterySkgmGoldView(),
          redDot: { check: goldRed, events: DRAW_EVENTS },
        },
        ...listedActivities(DRAW_GROUP).map((activity) => ({ ...activityTab(activity), order: LAST })),
      ],
      { background: sceneryName("draw") },
    );
  }

  protected override initEvent(): void {
    // An activity's tab goes with the activity, also when it was the last.
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE, GEvent.MOON_BOX_INFO], () => this.pager.refresh());
    reportClosing(this, GuideView.Lottery);
  }

  protected override tabChanged({ key }: Tab): void {
    const activity = listedActivities(DRAW_GROUP).find(({ id }) => id === key);
    if (activity) this.title = activity.describe;
    App.guide.execute(GuideView.Lottery, 1, this.btnGroup, this.closeButton);
  }
}
