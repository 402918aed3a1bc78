import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { above, act, below, enterBy, type GuideStep, NoviceRoute, tap, tellStory } from "../route";
import { TaskCondition } from "./protocol";
import { TaskBar } from "./views/TaskBar";

/** Tells the story that `gparam` names, and then calls the boss if the main task asks for one. */
export class NoviceNodeMainBoss extends NoviceRoute {
  protected route(): GuideStep[] {
    return [...tellStory(`task_${this.gparam}`), act(callTaskBoss)];
  }
}

/** Teaches the task bar's button, which calls a boss or opens the page on which the task is done. */
export class NoviceNodeTaskButton extends NoviceRoute {
  protected route(): GuideStep[] {
    const { tid, tem } = App.task.taskVo ?? {};
    const button = () => (App.task.taskVo?.tid === tid ? TaskBar.instance.goBtn : undefined);
    return [enterBy(button, above(tem?.type === TaskCondition.MainBoss ? "novice_challenge" : "novice_go"))];
  }
}

/** Has the player switch the automatic tasks on. */
export class NoviceNodeAutoTask extends NoviceRoute {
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
