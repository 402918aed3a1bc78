/*
 * Shows one page of race tasks as a claim list under a banner, filled at the start and again
 * whenever the tasks or the race step change.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { page } from "@/widgets/theme";
import { raceHead } from "./raceHead";

const BANNERS: Readonly<Record<number, number>> = { 1: 19, 2: 64, 3: 65 };

const taskViewSkin = (bannerType: number) =>
  skin("GameOpenTaskView", () => {
    const itemGroup = claimList();
    return { root: page(raceHead(bannerType), itemGroup), parts: { itemGroup } };
  });

/** The goals of the running race. */
export class GameOpenTaskView extends BaseUI<PartsOf<ReturnType<typeof taskViewSkin>>> {
  constructor(private readonly page: number) {
    // Page 2 gets banner 64; a page outside 1 to 3 falls back to 0.
    super("GameOpenTaskView", taskViewSkin(BANNERS[page] ?? 0));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GAME_OPEN_TASK, GEvent.GAME_OPEN_RANK_STEP], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Sorting in place is harmless here, because getAllTaskTemp filters into a new array and the
    // order of the stored tasks is untouched.
    const tasks = App.gor.getAllTaskTemp(TaskType.GameOpen, this.page).sort(App.task.taskCompareFun3);
    this.parts.itemGroup.entries = tasks.map((task) => taskEntry(task));
  }
}
