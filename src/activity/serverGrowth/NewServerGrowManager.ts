import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import type { TaskRecord } from "@/guide/task/TaskRecord";
import type { NsgBuyers, NsgPurchases } from "./protocol";
import { buyersNeeded } from "./rules";

/** The first days of a server (`App.nsg`), each with goals, gifts and a group buy of its own. */
export class NewServerGrowManager {
  readonly buyInfo: NsgPurchases = {};
  readonly panelInfo: NsgBuyers = {};
  /** The player has looked at the group buy, which therefore calls for no more attention. */
  isTeamViewTouch = false;

  static get instance(): NewServerGrowManager {
    return singleton(NewServerGrowManager);
  }

  getTaskLineBuyType(day: number): TaskRecord[] {
    const tasks = Object.values(App.task.getTasksByType(TaskType.NewServerGrowth));
    return tasks.filter(({ tem }) => tem?.p1 === day);
  }

  getBuyCountByTypeAndId(day: number, id: number): number {
    return this.buyInfo[`c_${day}`]?.[id] ?? 0;
  }

  /** How many have joined the group buy. */
  getBuyNumberByType(day: number): number {
    return this.panelInfo[`pn_${day}`] ?? 0;
  }

  getTeamGiftIsGet(day: number, id: number): boolean {
    return this.buyInfo[`bp_${day}`]?.includes(id) ?? false;
  }

  /** Whether the player has joined the group buy. */
  getTeamDBStatus(day: number): boolean {
    return Boolean(this.buyInfo[`gs_${day}`]);
  }

  getTeamGiftCanRecive(day: number, gift: PrivilegeTemp): boolean {
    const isReached = this.getTeamDBStatus(day) && this.getBuyNumberByType(day) >= buyersNeeded(gift);
    return isReached && !this.getTeamGiftIsGet(day, gift.id);
  }
}
