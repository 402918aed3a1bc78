/*
 * Shows the rebate tasks of one kind, with the time left until the event ends. The type given to
 * the constructor picks both the banner and the tasks; the layout and the refreshing are the same
 * for each kind.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { page } from "@/widgets/theme";
import { NEW_YEAR_BANNERS } from "../pictures";
import type { RebateKind } from "../protocol";
import { rebateTasks } from "../redPoints";

const rebateSkin = (type: RebateKind) =>
  skin("NewYearUseRebateView", () => {
    const banner = bannerView({ alignSelf: "center", type: NEW_YEAR_BANNERS.rebates[type] });
    const timeLab = countdown("time_left", { endedKey: "public035", textAlign: "center" });
    const itemList = claimList();
    return { root: page(banner, timeLab, itemList), parts: { timeLab, itemList } };
  });

/** What comes back for the jade that is spent, or the bosses that are beaten, during the event. */
export class NewYearUseRebateView extends BaseUI<PartsOf<ReturnType<typeof rebateSkin>>> {
  constructor(private readonly type: RebateKind) {
    // The bare parameter is passed on because this.type is assigned only after super() has
    // returned.
    super("NewYearUseRebateView", rebateSkin(type));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TASK_NEW_YEAR_USE_REBATE, GEvent.NEW_YEAR], this.updateView);
    this.updateView();
  }

  /**
   * The end time is set again along with the tasks, so news of the event reaches the countdown
   * too.
   */
  private updateView(): void {
    this.parts.timeLab.endSecond = App.newyear.getEndTime();
    this.parts.itemList.entries = rebateTasks(this.type)
      .sort(App.task.taskCompareFun3)
      .map((task) => taskEntry(task));
  }
}
