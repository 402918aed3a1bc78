import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import { NineSwordState } from "./NineSwordState";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    NINEFAIRYSWORDINFO: [];
  }
}

/** After these, a sword may be unlocked, raised or worn. */
export const NINE_SWORD_EVENTS: readonly EventName[] = [
  GEvent.NINEFAIRYSWORDINFO,
  "TASK_NINEFAIRYSWORD",
  GEvent.GOODS_UPDATE,
  GEvent.PLAYER_MODEL_CHANGE,
];

/** `App.nfs`: the player's nine-fairy swords. */
export class NineFairySwordManager extends NineSwordState {
  constructor() {
    super({
      countOf: countHeld,
      isTaskDone: (tid) => App.task.getTaskByIdAndType(tid, TaskType.NineFairySword)?.fin ?? false,
    });
  }

  static get instance(): NineFairySwordManager {
    return singleton(NineFairySwordManager);
  }

  /** Whether the player carries that sword. An artifact may have taken its place since it was chosen. */
  isWorn({ sonType, p6 }: UpgradeTemp): boolean {
    return this.getCurIll() === sonType && App.player.model.w === String(p6);
  }

  /** The moment at which the ranking of the swords closes, in milliseconds; 0 before it is known. */
  get endTime(): number {
    return this.gradeInfo.endTime ?? 0;
  }
}
