/*
 * Keeps the step of a player's territory and the land that others see. A rise needs an open
 * switch, a next step and every held territory task claimed; it then pays, moves the step, and
 * sends the record before tasks and power are worked out again from the new step. Showing a land
 * changes looks only, so it touches neither tasks nor power.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import {
  TERRITORY,
  TERRITORY_SWITCH,
  TERRITORY_TRACK,
  TerritoryOp,
  TerritoryPush,
  TerritoryRequest,
} from "@/cultivation/territory/protocol";
import { modelOf, riseCost, tasksOf, territoryAttrs, territoryRow } from "@/cultivation/territory/rules";
import { TaskType } from "@/guide/task/protocol";
import { charge, giveConfigured } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { chapterChanged } from "../core/player/profile";
import { ensureOpen, isOpen } from "../core/switches";
import { heldTasks, isClaimed, refreshTasks } from "../guide/tasks/taskBook";
import { isResident, type Person } from "../social/people/people";

/**
 * Unless the tables shrink, shown stays at or below step, since show refuses a higher one and the
 * step only grows.
 */
interface Territory {
  step: number;
  /** The step whose land others see; the present one until the player has chosen. */
  shown?: number;
}

export const territory = playerRecord("territory", (): Territory => ({ step: 0 }));

const stepOf = (player: Player) => territory.of(player).step;

/** A resident opens up a new land after so many hours of play. */
const HOURS_A_LAND = 12;

function shownStep(person: Person): number {
  // Rounded down, so 30 hours give step 2 and anything under 12 gives 0, which shows no land.
  if (isResident(person)) return Math.floor(person.progress.hours / HOURS_A_LAND);
  // The default applies only while nothing is chosen; a chosen 0 is kept and hides the land.
  const { step, shown = step } = territory.of(person);
  return shown;
}

function sendTerritory(player: Player): void {
  const { step, shown = step } = territory.of(player);
  player.push(TerritoryPush.record, { [`star_${TERRITORY}`]: step, ill: shown });
}

function show(player: Player, step: number): void {
  ensure(step <= stepOf(player), "no such land yet");
  territory.of(player).shown = step;
  sendTerritory(player);
}

function rise(player: Player): void {
  ensureOpen(player, TERRITORY_SWITCH);
  // The rules give no cost past the last step, and that is what ends the climb.
  const cost = found(riseCost(territoryRow(), stepOf(player)), "the last step");
  // Passes when no territory task is held, as every is true of an empty list.
  ensure(
    heldTasks(player, TaskType.Territory).every((task) => isClaimed(player, task)),
    "unfinished territory tasks",
  );
  charge(player, [cost], GoodsReason.Upgrade);
  // Must come before the refreshes below, since the offered tasks and the attributes both depend
  // on the step.
  territory.of(player).step++;
  sendTerritory(player);
  refreshTasks(player);
  refreshPower(player);
}

export default defineServerFeature({
  onLogin: sendTerritory,
  taskLists: {
    [TaskType.Territory]: {
      // Offers only the tasks of the present step, so a rise changes the list.
      offers: (player, { tid }) =>
        isOpen(player, TERRITORY_SWITCH) && tasksOf(territoryRow(), stepOf(player)).includes(tid),
    },
  },
  attributes: (player) => [territoryAttrs(stepOf(player))],
  profile(person) {
    const row = territoryRow();
    const shown = shownStep(person);
    // Capped at the top grade because a resident's hours go on growing: past 12 times maxgrade
    // hours the model stays the last one.
    return row && shown > 0 ? { terr: modelOf(row, Math.min(shown, row.maxgrade)) } : {};
  },
  cardStars: { [TERRITORY_TRACK]: stepOf },
  listeners: [when(chapterChanged, refreshTasks)],
  requests: [
    on(TerritoryRequest.operate, [TerritoryOp.Rise, TERRITORY], rise),
    on(TerritoryRequest.operate, [TerritoryOp.Show, arg.count], (player, _op, step) => show(player, step)),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_TERRITORY_GOODS"),
});
