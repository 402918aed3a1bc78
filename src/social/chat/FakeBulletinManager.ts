import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { clamp } from "@/engine/math";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { TaskMsgProxy } from "@/guide/task/TaskMsgProxy";
import { isClaimable } from "@/guide/task/TaskRecord";
import { RobotChat } from "./RobotChat";

/** How many the player is said to have left behind: this many at first, and more with each chapter. */
const SURPASSED = { first: 52, perChapter: 1.5, most: 99 };

/** Praises newcomers in the world chat for what they have reached. */
export class FakeBulletinManager {
  /** The tasks that are claimed already, though the server's word may still be on its way. */
  private readonly praised = new Set<number>();

  watch(): void {
    DispatcherManager.addListener(GEvent.TASK_UPDATE, (taskType) => {
      if (taskType === TaskType.RobotBulletin) this.praise();
    });
    this.praise();
  }

  /** What stands for the "{}" of a bulletin, by the condition of its task. */
  getSurpass(condition: number): number {
    const { first, perChapter, most } = SURPASSED;
    if (condition === TaskCondition.Level) return App.playerVo.grade;
    return clamp(Math.floor(first + perChapter * App.playerVo.chapter), first, most);
  }

  private praise(): void {
    for (const task of Object.values(App.task.getTasksByType(TaskType.RobotBulletin))) {
      if (!isClaimable(task) || this.praised.has(task.tid)) continue;
      this.praised.add(task.tid);
      RobotChat.instance.showBulltin(task.tid, (condition) => this.getSurpass(condition));
      // Claimed, it is not said again at the next login.
      TaskMsgProxy.taskComplete(task.tid);
    }
  }
}
