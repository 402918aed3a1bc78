import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import type { TasksById } from "@/guide/task/TaskTypeVo";
import { listedActivities } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { COMBINED_GROUP, spareScore } from "./rules";

const OWN_TYPES = [
  ActivityType.CombinedTasks,
  ActivityType.CombinedRank,
  ActivityType.CombinedGuildRank,
  ActivityType.CombinedPack,
  ActivityType.CombinedSign,
  ActivityType.EvilWeapon,
];

/** The combined activity: a race of tasks, and what accompanies it (`App.cf`). */
export class CombFunnyManager {
  static get instance(): CombFunnyManager {
    return singleton(CombFunnyManager);
  }

  /** Its tabs, in order. Its button, its red dot and its frame all read this list. */
  getAllCombFunny(): FunnyVo[] {
    const own = OWN_TYPES.flatMap((type) => App.funny.getExistFunnyVoByType(type) ?? []);
    return [...own, ...listedActivities(COMBINED_GROUP)].sort((a, b) => a.sort - b.sort);
  }

  /** From 1. */
  getFunnyDay(): number {
    const activity = App.funny.getCombFunnyTaskVo();
    return activity ? App.funny.getQMKHCurDay(activity) : 1;
  }

  /** Today's tasks, by id. Those of earlier days are still known, as finished ones. */
  getAllTask(): Readonly<TasksById> {
    const today = this.getFunnyDay();
    const tasks = Object.entries(App.task.getTasksByType(TaskType.Combined));
    return Object.fromEntries(tasks.filter(([, { tem }]) => tem?.p1 === today));
  }

  getScore(): number {
    return App.funny.getCombFunnyTaskVo()?.actData.p1 ?? 0;
  }

  /** The score that no box has asked for. */
  getScoreItem(): number {
    const activity = App.funny.getCombFunnyTaskVo();
    return activity ? spareScore(activity, activity.actData) : 0;
  }

  isGetAllReward(): boolean {
    const activity = App.funny.getCombFunnyTaskVo();
    return activity !== undefined && App.funny.checkHasGetOver(activity);
  }

  /** Whether the last box can be had once more. */
  get isSpareBoxDue(): boolean {
    const price = App.funny.getCombFunnyTaskVo()?.p3 ?? 0;
    return price > 0 && this.isGetAllReward() && this.getScoreItem() >= price;
  }
}
