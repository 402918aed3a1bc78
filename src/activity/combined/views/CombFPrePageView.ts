/*
 * Shows the seven days in a row and, below them, the theme and the tasks of the selected one. The
 * tasks come from `taskRows` and not from the player's progress, so each is shown as unreached
 * whatever has been done. Today is selected at the start, whenever the page is shown and on
 * `UPDATE_HOUR24`; from there and from a change of selection the path leads to `showDay`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { list, type PartsOf, row, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { claimList } from "@/widgets/kit/ClaimList";
import { ClaimState } from "@/widgets/kit/claimState";
import { heading, page } from "@/widgets/theme";
import { ActivityType } from "../../model/ActivityType";
import { COMBINED_DAYS } from "../rules";
import { CombFPrePageItem } from "./CombFPrePageItem";

const previewSkin = skin("CombFPrePageView", () => {
  // `showDay` relies on a selected day: an index of -1 would make it ask for day 0.
  const dayList = list({ renderer: CombFPrePageItem, horizontal: true, gap: 4, requireSelection: true });
  const themeLab = heading({ wordWrap: false });
  const taskList = claimList();
  return {
    root: page(row({ justify: "center" }, dayList), row({ justify: "center" }, themeLab), taskList),
    parts: { dayList, themeLab, taskList },
  };
});

/** What each day of the combined activity brings. The tasks of today can be done. */
export class CombFPrePageView extends BaseUI<PartsOf<typeof previewSkin>> {
  constructor() {
    super("CombFPrePageView", previewSkin);
  }

  pageShown(): void {
    this.showToday();
  }

  protected override initEvent(): void {
    this.parts.dayList.on("change", this.showDay, this);
    this.addGevent(QVEvent.UPDATE_HOUR24, this.showToday);
  }

  protected override initData(): void {
    // The days have to be in the list before `showToday` selects one of them.
    this.parts.dayList.items = sequence(COMBINED_DAYS, 1);
    this.showToday();
  }

  private showToday(): void {
    // Day 1 has index 0. After the last day the selection stays on it: day 9 gives min(9, 7) - 1 =
    // 6.
    this.parts.dayList.selectedIndex = Math.min(App.cf.getFunnyDay(), COMBINED_DAYS) - 1;
    // Called directly because the index may stay the same while the day moves on. From day 7 to
    // day 8 it remains 6, yet the tasks of day 7 are now over.
    this.showDay();
  }

  private showDay(): void {
    const { dayList, themeLab, taskList } = this.parts;
    const day = dayList.selectedIndex + 1;
    const today = App.cf.getFunnyDay();
    // With today at 3, day 2 gets `time_over` and day 4 gets `not_begun`.
    const reason = day === today ? "" : Language.getString(day < today ? "time_over" : "not_begun");
    // Serves as both `go` and `claim`, so nothing is claimed from the preview; either one leads to
    // the task tab.
    const go = () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.CombinedTasks);
    themeLab.text = Language.getString(`comb_day_${day}`);
    const entries = taskRows(TaskType.Combined)
      .filter(({ p1 }) => p1 === day)
      .map(({ de = "", mv, reward }) => ({
        title: Language.getString("comb_task", de, mv),
        rewards: reward,
        state: ClaimState.Unreached,
        go,
        reason,
        claim: go,
      }));
    taskList.show(day, entries);
  }
}
