/*
 * Joins two activities on one page: the tasks come from the activity shown, score and rewards from
 * the stages activity with the same `p5`. Without that one the track is empty and the score 0.
 */
import { App } from "@/core/App";
import { DayTasksView } from "../../dayTasks/views/DayTasksView";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";

const stagesOf = ({ p5 }: FunnyVo) => App.funny.getFunnyByP5AndType(ActivityType.HolidayStages, p5);

/** The tasks of a holiday. Another activity of the same holiday holds their score and its rewards. */
export class HolidayTaskView extends DayTasksView {
  constructor() {
    super("HolidayTaskView", "holiday_score", "holiday");
  }

  protected tasksOf(activity: FunnyVo): Record<number, FunnyBagVo[]> {
    return App.funny.getHolidayTaskInfo(activity);
  }

  protected track(activity: FunnyVo): FunnyBagVo[] {
    // `toSorted` returns a copy, so the activity's own `bagList` keeps its order.
    return (stagesOf(activity)?.bagList ?? []).toSorted(App.funny.defaultSort);
  }

  protected scoreOf(activity: FunnyVo): number {
    return stagesOf(activity)?.actData.p1 ?? 0;
  }
}
