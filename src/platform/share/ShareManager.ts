import type { ShareTaskTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import { type ShareProgress, type ShareRebate, ShareTaskType } from "./protocol";
import { activityLeft, getTaskProgress } from "./rules";

export function shareTaskState({ prog = 0, value, isComp = false }: ShareTaskTemp): ClaimState {
  return claimStateOf(prog >= value, isComp);
}

/** The tasks and the rebate that invited friends earn the player (`App.share`). */
export class ShareManager {
  readonly rebateInfo: ShareRebate = { total: 0, taken: 0 };
  /** The frame times at which the rebate and the progress last arrived. */
  rebateTime = 0;
  progTime = 0;
  /** The days on which invited friends have played, and the awards taken for them. */
  activeValue = 0;
  activeAward = 0;
  readonly getTaskProgress = getTaskProgress;

  static get instance(): ShareManager {
    return singleton(ShareManager);
  }

  getFriendsTasks(): ShareTaskTemp[] {
    return TemplateManager.getRows("sharetasktemp").filter(({ type }) => type === ShareTaskType.FriendLevel);
  }

  getOtherTasks(): ShareTaskTemp[] {
    return TemplateManager.getRows("sharetasktemp").filter(({ type }) => type !== ShareTaskType.FriendLevel);
  }

  getAllTasks(): ShareTaskTemp[] {
    return [...this.getFriendsTasks(), ...this.getOtherTasks()];
  }

  get rebateLeft(): number {
    return this.rebateInfo.total - this.rebateInfo.taken;
  }

  get activityLeft(): number {
    return activityLeft(this.activeValue, this.activeAward);
  }

  hasClaimable(tasks = this.getAllTasks()): boolean {
    return tasks.some((task) => shareTaskState(task) === ClaimState.Claimable);
  }

  checkTaskProgress(progress: ShareProgress): void {
    for (const task of this.getAllTasks()) task.prog = getTaskProgress(progress, task.type, task.p1);
  }

  checkTaskComplete(claimed: Record<number, number> = {}): void {
    for (const tid of Object.keys(claimed)) {
      const task = TemplateManager.getShareTaskTempById(tid);
      if (task) task.isComp = true;
    }
  }

  /** Claimable tasks first, then open ones, then claimed ones. */
  sortShareTask(a: ShareTaskTemp, b: ShareTaskTemp): number {
    const rank = ({ tid, type, value }: ShareTaskTemp) => tid + type + value;
    const difference = shareTaskState(a) - shareTaskState(b) || rank(a) - rank(b);
    return difference < 0 ? -1 : 1;
  }
}
