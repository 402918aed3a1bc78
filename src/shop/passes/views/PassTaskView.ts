/*
 * Lists the tasks of one type under a banner. Each `TASK_UPDATE` rebuilds all entries from the
 * task records, so the view keeps no copy of its own that could fall behind.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { page } from "@/widgets/theme";

/**
 * The banner's type is fixed when the skin is built, so each view makes its own skin from its
 * constructor argument.
 */
const taskViewSkin = (bannerType: number) =>
  skin("PassTaskView", () => {
    const itemList = claimList();
    return { root: page(bannerView({ alignSelf: "center", type: bannerType }), itemList), parts: { itemList } };
  });

/** Today's tasks, whose points (`p2`) advance a pass. */
export class PassTaskView extends BaseUI<PartsOf<ReturnType<typeof taskViewSkin>>> {
  constructor(
    private readonly taskType: number,
    bannerType: number,
  ) {
    super("PassTaskView", taskViewSkin(bannerType));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TASK_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // `Object.values` returns a new array, so sorting in place leaves the task records as they
    // were.
    const tasks = Object.values(App.task.getTasksByType(this.taskType)).sort(App.task.taskCompareFun2);
    this.parts.itemList.entries = tasks.map((task) => {
      // A task whose `tem` is absent still gets an entry, with no description and 0 points.
      const { de = "", p2 = 0 } = task.tem ?? {};
      return taskEntry(task, Language.getString("flg_task_points", de, p2));
    });
  }
}
