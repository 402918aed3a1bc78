/*
 * Shows the goals of one day as a list of rows that can be claimed. The view reads the tasks from
 * `App.nsg`, sorts them, turns each into a row with `describe`, and does so again at every update
 * of these tasks.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { isComplete, type TaskRecord } from "@/guide/task/TaskRecord";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { page } from "@/widgets/theme";
import { dayHead } from "./dayHead";

const STARS_PER_STEP = 10;

const stepViewSkin = (day: number) =>
  skin("NSGStepView", () => {
    const itemList = claimList();
    return { root: page(dayHead(day, 1), itemList), parts: { itemList } };
  });

/** The goals of a day. */
export class NSGStepView extends BaseUI<PartsOf<ReturnType<typeof stepViewSkin>>> {
  constructor(private readonly day: number) {
    super("NSGStepView", stepViewSkin(day));
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TASK_NSG_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // `getTaskLineBuyType` filters into a new array, so sorting in place does not disturb the task
    // store.
    const tasks = App.nsg.getTaskLineBuyType(this.day).sort(App.task.taskCompareFun);
    this.parts.itemList.entries = tasks.map(describe);
  }
}

/** The goals are grades of a track, ten to a step. Progress ends at the goal, so once that is reached it tells no standing. */
function describe(task: TaskRecord): ClaimEntry {
  const { pro } = task;
  // A progress of 23 is step 3 with 3 stars. At 20 the remainder is 0, so the fallback shows step
  // 2 with all 10 stars.
  const standing = Language.getString(
    "themeday04",
    StringUtil.getNumString(Math.ceil(pro / STARS_PER_STEP)),
    pro % STARS_PER_STEP || STARS_PER_STEP,
  );
  // The spread must come first, since `progress` and `note` replace what `taskEntry` gives. A
  // progress of 0 gets a text of its own, because `standing` would read step 0 with 10 stars.
  return {
    ...taskEntry(task),
    progress: undefined,
    note: isComplete(task) ? "" : pro > 0 ? standing : Language.getString("public010"),
  };
}
