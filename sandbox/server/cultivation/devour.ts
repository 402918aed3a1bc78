/*
 * Keeps, for each player, one record of how many of each food he has eaten, and works out years,
 * varieties, steps and attributes from it whenever they are needed. A meal passes the switch and
 * the limit, pays with goods, raises the count, moves the task on, and then leaves the client
 * pushes for the commit and refreshes the power. The limits come from the rebirth record, so a
 * further stage can make room for more. Login sends the same pushes as a meal does.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";
import { GrowthType, growthKey, PlayerPush } from "@/core/player/protocol";
import { DEVOUR_SWITCH, DevourPush, DevourRequest, DevourTask, DevourTrack } from "@/cultivation/devour/protocol";
import {
  foodAttrs,
  foodRow,
  kindRow,
  maxCount,
  stepAttrs,
  stepOf,
  varietyOf,
  yearsOf,
} from "@/cultivation/devour/rules";
import { clamp } from "@/engine/math";
import { charge, countOf, giveConfigured } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { rebirth } from "../core/rebirth";
import { ensureOpen } from "../core/switches";
import { countTask } from "../guide/tasks/taskBook";

/** By food, how many the player has eaten. */
export const devoured = playerRecord("devoured", (): Record<number, number> => ({}));

const kinds = () => rowsOf(DevourTrack.Kind);
/**
 * Foods not yet eaten yield an empty list, which flatMap drops, so neither the pushes nor the
 * attributes carry entries for them.
 */
const eatenFoods = (player: Player) =>
  rowsOf(DevourTrack.Food).flatMap((food) => {
    const count = devoured.of(player)[food.sonType] ?? 0;
    return count > 0 ? { food, count, attrs: foodAttrs(food, count) } : [];
  });
/**
 * Step and variety are derived from the eaten counts on each call, so no stored step can fall
 * behind the record.
 */
function stepAttrsOf(player: Player, kind: number): MaybeAttrs {
  const eaten = devoured.of(player);
  return stepAttrs(kindRow(kind), stepOf(kind, eaten), varietyOf(kind, eaten));
}

function sendDevoured(player: Player): void {
  const eaten = devoured.of(player);
  const years = kinds().map(({ sonType }) => [`y_${sonType}`, yearsOf(sonType, eaten)]);
  // For a food "grd_" carries the eaten count, while for a kind, further down, it carries the
  // step. The two go out in separate pushes, since equal numbers would otherwise overwrite each
  // other.
  const foods = eatenFoods(player).flatMap(({ food: { sonType }, count, attrs }) => [
    [`grd_${sonType}`, count],
    [`cgrd_${sonType}`, attrs?.attrcap ?? 0],
  ]);
  const steps = kinds().flatMap(({ sonType }) => [
    [`grd_${sonType}`, stepOf(sonType, eaten)],
    [`cgrd_${sonType}`, stepAttrsOf(player, sonType)?.attrcap ?? 0],
  ]);
  const varieties = kinds().map(({ sonType }) => [sonType, varietyOf(sonType, eaten)] as const);
  const records = varieties.map(([kind, count]) => [
    growthKey(GrowthType.DevouredFoods, DevourTrack.Kind, kind),
    count,
  ]);
  // First, as the words of a step name them.
  player.push(PlayerPush.growthRecord, Object.fromEntries(records));
  const counts = varieties.map(([kind, count]) => [`dc_${kind}`, count]);
  player.push(DevourPush.foods, Object.fromEntries([...years, ...counts, ...foods]));
  player.push(DevourPush.steps, Object.fromEntries(steps));
}

/**
 * The most of this food the player may have eaten in total at his present rebirth stage, not how
 * many more he may eat.
 */
const limitOf = (player: Player, food: UpgradeTemp): number => maxCount(food, rebirth.of(player).turnupNum);

/** Whether the player has eaten all that he can before the next stage of his rebirth. */
function isSated(player: Player): boolean {
  // Foods with a limit of 0 would pass the test below with nothing eaten. They are left out, and
  // the length is checked, so that a player who may not eat anything yet does not count as sated.
  const foods = rowsOf(DevourTrack.Food).filter((food) => limitOf(player, food) > 0);
  return foods.length > 0 && foods.every((food) => (devoured.of(player)[food.sonType] ?? 0) >= limitOf(player, food));
}

/** A meal takes all that is held of the food, as the road brings hundreds of it. */
function eat(player: Player, sonType: number): void {
  ensureOpen(player, DEVOUR_SWITCH);
  const food = found(foodRow(sonType), "no such food");
  const eaten = devoured.of(player);
  // With a limit of 10 and 7 already eaten, the room is 3.
  const room = limitOf(player, food) - (eaten[sonType] ?? 0);
  ensure(room > 0, "no more of it for now");
  const tid = Number(food.cost);
  // Holding 500 with room for 3 takes 3, and holding 2 takes 2. Holding none still asks for 1, so
  // the charge is never made for an amount of zero.
  const count = clamp(countOf(player, tid), 1, room);
  charge(player, [{ tid, count }], GoodsReason.Use);
  // The count rises after the charge, so a charge that throws leaves the record as it was.
  eaten[sonType] = (eaten[sonType] ?? 0) + count;
  countTask(player, DevourTask.Eat, count);
  // After what is left of the food, by which the client chooses the next.
  player.beforeCommit(sendDevoured);
  refreshPower(player);
}

export default defineServerFeature({
  onLogin: sendDevoured,
  // Foods and kinds count side by side: one food adds its own attributes and also helps the step
  // and variety of its kind.
  attributes: (player) => [
    ...eatenFoods(player).map(({ attrs }) => attrs),
    ...kinds().map(({ sonType }) => stepAttrsOf(player, sonType)),
  ],
  // A task must not wait for the next stage.
  taskProgress: { [DevourTask.Eat]: (player, { mv }) => (isSated(player) ? mv : undefined) },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_DEVOUR_GOODS"),
  requests: [on(DevourRequest.eat, [null, arg.count], (player, _, food) => eat(player, food))],
});
