/*
 * Follows the first mount from the task bar to the hero's ride, and a second one through its show.
 * The server puts the player at the right task with the goods at hand, and the reload lets the
 * page begin from that state. Mount and task are then checked together before and after the
 * upgrade.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { canClaim, heldTasks, isClaimed, skipToTask } from "@sandbox/server/guide/tasks/taskBook";
import { rideSystem } from "@/advance/ride/rideSystem";
import { CardTask } from "@/advance/shared/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { expect, type Game, journey } from "../driver";
import { dismissShows } from "./cardSteps";

/**
 * Read from the fighting unit, not from the records; it is undefined as long as the hero walks.
 */
const heroMount = (game: Game) => game.evaluate(({ fight }) => fight.player().data.m);

journey("the first mount completes its task, and a new one is shown until a tap, and ridden", async ({ game }) => {
  await game.login("ann");
  await game.onServer((player) => {
    updateProfile(player, { chapter: 7 });
    // Skips to the main task that asks for a grade of this very system, whatever its place in the
    // list.
    skipToTask(player, TaskType.Main, ({ type, tar }) => type === CardTask.Grade && tar === rideSystem.types.card);
    give(player, `${itemOf(169)},3|${itemOf(170, 4)},1`, GoodsReason.Quiet);
  });
  await game.reload();
  const [task] = await game.onServer((player) => heldTasks(player, TaskType.Main));
  // Claimable and claimed both count, as the task may have been claimed by the time of the check.
  const isTaskDone = () => game.onServer((player) => task && (canClaim(player, task) || isClaimed(player, task)));
  expect([await heroMount(game), await isTaskDone()]).toEqual([undefined, false]);

  await game.tap("TaskBar > goBtn");
  await game.tap("RideAdvancedView > onekeyBtn");
  await game.tap("okBtn");
  expect([await heroMount(game), await isTaskDone()]).toEqual(["401", true]);

  await game.tap("wearBtn");
  // The place of the tab is noted before the show covers it, so that the later click lands on the
  // show above it.
  const otherTab = await game.locate("羁绊");
  await game.tap("upStarBtn");
  await game.until("GoodsAwardAvatarFrame");
  await game.advance(1500);
  await game.click(otherTab);
  expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);
  await dismissShows(game);
  await game.tap("illBtn");
  expect(await heroMount(game)).toBe("404");

  await game.reload();
  // Two seconds give a repeated show time to appear before its absence is checked.
  await game.advance(2000);
  expect([await heroMount(game), await game.sees("GoodsAwardAvatarFrame")]).toEqual(["404", false]);
});
