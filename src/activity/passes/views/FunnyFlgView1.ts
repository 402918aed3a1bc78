/*
 * Joins the track of a pass and its task list as two tabs, each with its own red dot and events.
 * The track gets a callback that selects the task tab, which its button uses while nothing can be
 * claimed.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TaskType } from "@/guide/task/protocol";
import { PassTaskView } from "@/shop/passes/views/PassTaskView";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { ACTIVITY_EVENTS } from "../../frame/activityRedPoint";
import { ActivityType } from "../../model/ActivityType";
import { hasPassReward, hasPassTask } from "../redPoints";
import { ActivityPassView } from "./ActivityPassView";

const Part = { Track: 1, Tasks: 2 } as const;

function hasTrackReward(): boolean {
  const pass = App.funny.getExistFunnyVoByType(ActivityType.Pass1);
  return pass !== undefined && hasPassReward(pass);
}

/** The pass of an activity, and the tasks that advance it. */
export class FunnyFlgView1 extends SubTabView {
  constructor() {
    super("FunnyFlgView1", [
      {
        key: Part.Track,
        label: "flg_106",
        name: "passTrack",
        // The inner arrow puts off reading `this.pager` until the button is tapped; this list is
        // an argument of `super()`, where `this` does not exist yet.
        page: () => new ActivityPassView("ActivityPassView", "flg_points", () => this.pager.select(Part.Tasks)),
        redDot: { check: hasTrackReward, events: ACTIVITY_EVENTS },
      },
      {
        key: Part.Tasks,
        label: "flg_93",
        name: "passTasks",
        page: () => new PassTaskView(TaskType.ActivityPass, ActivityType.Pass1),
        redDot: { check: hasPassTask, events: [GEvent.FUNNY_FLG_TASK] },
      },
    ]);
  }

  /**
   * Callers hand over just the activity; the part key is put in front here and is always the
   * track.
   */
  override preData(activity: unknown): void {
    super.preData(Part.Track, activity);
  }
}
