import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isClaimable } from "@/guide/task/TaskRecord";
import { TERRITORY_SWITCH } from "./protocol";
import { riseCost, territoryRow } from "./rules";

export const TERRITORY_EVENTS: readonly EventName[] = ["TERRITORY_EXP", "TERRITORY_TASK", "GOODS_UPDATE"];

/** Whether a reward waits, or the next step can be taken. */
function checkTerriToryTask(row: UpgradeTemp | undefined): boolean {
  const { territory, goods } = App;
  const cost = row && riseCost(row, territory.getTerritoryStep(row.sonType));
  if (cost && territory.isAllTaskFin(row) && goods.checkCostEnough(cost.tid, cost.count)) return true;
  return territory.tasks(row).some(isClaimable);
}

export const territoryChecks = {
  checkTerriToryTask,
  checkTerriToryMainRP: whileOpen(TERRITORY_SWITCH, () => checkTerriToryTask(territoryRow())),
};
