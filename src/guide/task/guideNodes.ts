import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { act, type GuideStep, NoviceRoute, tellStory } from "../route";
import { TaskCondition } from "./protocol";

/** Tells the story that `gparam` names, and then calls the boss if the main task asks for one. */
export class NoviceNodeMainBoss extends NoviceRoute {
  protected route(): GuideStep[] {
    return [...tellStory(`task_${this.gparam}`), act(callTaskBoss)];
  }
}

function callTaskBoss(): void {
  const { type, tar } = App.task.taskVo?.tem ?? {};
  if (type === TaskCondition.MainBoss && tar) SwitchHelps.callMainBoss(tar);
}
