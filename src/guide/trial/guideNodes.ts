/*
 * Supplies the guide's single step for the trial bar, with a target that exists only while there
 * is something left to do.
 */
import type { DisplayObject } from "@/engine";
import { above, enterBy, type GuideStep, NoviceRoute } from "../route";
import { TurnUpToolsBar } from "./views/TurnUpToolsBar";

function openTrial(): DisplayObject | undefined {
  const { currTaskVo: task, infoGroup } = TurnUpToolsBar.instance;
  // At 4 of 5 the bar is the target; at 5 of 5 it is not. The visibility test is needed because
  // `currTaskVo` outlives the list.
  return task?.tem && task.pro < task.tem.mv && infoGroup.visible ? infoGroup : undefined;
}

/** Points at the trial, unless that is complete already. */
export class NoviceNodeConTask extends NoviceRoute {
  protected route(): GuideStep[] {
    return [enterBy(openTrial, above())];
  }
}
