import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import type { TaskRecord } from "@/guide/task/TaskRecord";
import type { TerritoryRecord } from "./protocol";
import { modelOf, tasksOf, territoryRow } from "./rules";

/** The land that the hero has made his own (`App.territory`). */
export class TerritoryManager {
  readonly territoryInfo: TerritoryRecord = {};
  /** The server second at which the land, or a fairy, was last posted to the chat. */
  showTime = 0;

  static get instance(): TerritoryManager {
    return singleton(TerritoryManager);
  }

  getTerritoryStep(territory: number): number {
    return this.territoryInfo[`star_${territory}`] ?? 0;
  }

  getCurrIll(): number {
    return this.territoryInfo.ill ?? 0;
  }

  /** The skeletal model of the land on show, once there is one. */
  get model(): string | undefined {
    const row = territoryRow();
    const shown = this.getCurrIll();
    return row && shown > 0 ? modelOf(row, shown) : undefined;
  }

  /** The tasks of the present step that the player has. */
  tasks(row: UpgradeTemp | undefined): TaskRecord[] {
    const ids = row ? tasksOf(row, this.getTerritoryStep(row.sonType)) : [];
    return ids.flatMap((id) => App.task.getTaskByIdAndType(id, TaskType.Territory) ?? []);
  }

  isAllTaskFin(row: UpgradeTemp | undefined): boolean {
    if (!row?.p5 || this.getTerritoryStep(row.sonType) >= row.maxgrade) return false;
    return this.tasks(row).every(({ fin }) => fin);
  }
}
