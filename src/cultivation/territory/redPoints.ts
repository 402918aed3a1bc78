/*
 * Decides when the territory calls for attention: when its next step can be taken or a task reward
 * can be claimed. `riseVerdict` is the shared rule, used here for the dots and by the feature as
 * the growth owner's star verdict.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isClaimable } from "@/guide/task/TaskRecord";
import { TERRITORY_SWITCH } from "./protocol";
import { riseCost, territoryRow } from "./rules";

/**
 * Goods and tasks are listed beside the territory's own event because the verdict depends on the
 * stones held and on finished tasks.
 */
export const TERRITORY_EVENTS: readonly EventName[] = ["TERRITORY_EXP", "TERRITORY_TASK", "GOODS_UPDATE"];

/** The next step takes its tasks as well as its stones. */
export function riseVerdict(row: UpgradeTemp): Verdict {
  const { territory } = App;
  const cost = riseCost(row, territory.getTerritoryStep(row.sonType));
  // Without a cost, or with a task unfinished, the refusal comes before the stock is counted.
  // `isAllTaskFin` is also false at `maxgrade`, so the last step is refused here too.
  return cost && territory.isAllTaskFin(row) ? priced(cost, countHeld) : refused("public113");
}

/** Whether a reward waits, or the next step can be taken. */
const checkTerriToryTask = (row: UpgradeTemp | undefined): boolean =>
  row !== undefined && (riseVerdict(row).ok || App.territory.tasks(row).some(isClaimable));

/**
 * Only the main check is tied to the switch; `checkTerriToryTask` judges whatever row it is given.
 */
export const territoryChecks = {
  checkTerriToryTask,
  checkTerriToryMainRP: whileOpen(TERRITORY_SWITCH, () => checkTerriToryTask(territoryRow())),
};
