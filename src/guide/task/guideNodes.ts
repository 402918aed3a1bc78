import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { above, act, below, enterBy, type GuideStep, NoviceRoute, type Tip, tap, tellStory } from "../route";
import { TaskCondition } from "./protocol";
import { TaskBar } from "./views/TaskBar";

/** Tells the story that `gparam` names, and then calls the boss if the main task asks for one. */
export class NoviceNodeMainBoss extends NoviceRoute {
  protected route(): GuideStep[] {
    return [...tellStory(`task_${this.gparam}`), act(callTaskBoss)];
  }
}

/** Points at the task bar's button, while the task stays the same. */
export function enterByTaskBar(tip: Tip): GuideStep {
  const task = App.task.taskVo?.tid;
  return enterBy(() => (App.task.taskVo?.tid === task ? TaskBar.instance.goBtn : undefined), tip);
}

/** Teaches the task bar's button, which calls the boss. */
export class NoviceNodeTaskButton extends NoviceRoute {
  protected route(): GuideStep[] {
    return [enterByTaskBar(above("novice_challenge"))];
  }
}

/** Has the player switch the automatic tasks on. */
export class NoviceNodeAutoTask extends NoviceRoute {
  /** The boss may have fallen meanwhile, but a tap on the toggle must not switch it off. */
  protected override isNeeded(): boolean {
    return !TaskBar.instance.autoTaskBtn.selected;
  }

  protected route(): GuideStep[] {
    return [
      enterBy(() => TaskBar.instance.autoTaskBtn, above("novice_auto")),
      tap(GuideView.AutoTaskAlert, 1, below()),
    ];
  }
}

function callTaskBoss(): void {
  const { type, tar } = App.task.taskVo?.tem ?? {};
  if (type === TaskCondition.MainBoss && tar) SwitchHelps.callMainBoss(tar);
}
