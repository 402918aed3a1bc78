/*
 * Shows the goals of one line under its banner, as rows that can be claimed. The list is filled
 * once at the start and again at each of the task events the whole feature shares, so an event of
 * another line also rebuilds it.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { page } from "@/widgets/theme";
import { newServerBanner } from "../newServerArt";
import { NEW_SERVER_EVENTS } from "../newServerLines";

const taskViewSkin = (taskType: number) =>
  skin("NewServerTaskView", () => {
    const itemList = claimList();
    const picture = bannerView({ alignSelf: "center", type: newServerBanner(taskType) });
    return { root: page(picture, itemList), parts: { itemList } };
  });

/** The goals of one line. */
export class NewServerTaskView extends BaseUI<PartsOf<ReturnType<typeof taskViewSkin>>> {
  constructor(private readonly taskType: number) {
    super("NewServerTaskView", taskViewSkin(taskType));
  }

  protected override initData(): void {
    this.refreshOn(NEW_SERVER_EVENTS, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // `Object.values` makes a new array, so the sort changes only what is shown and not the store
    // of tasks.
    const tasks = Object.values(App.task.getTasksByType(this.taskType)).sort(App.task.taskCompareFun3);
    this.parts.itemList.entries = tasks.map((task) => taskEntry(task));
  }
}
