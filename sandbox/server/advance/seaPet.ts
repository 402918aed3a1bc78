/*
 * Runs the sea pets on the shared card system feature and adds boxes and a task list. Both
 * requests to open boxes choose among the active cards and meet in `openBoxes`, which finds how
 * often each box is full, charges the food and then gives the contents that many times. The task
 * list holds back a pet's tasks until those of its forerunner are claimed or can be claimed.
 */
import { charge, countOf, give } from "@sandbox/server/core/goods/inventory";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { canClaim, isClaimed, type TaskList } from "@sandbox/server/guide/tasks/taskBook";
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { boxContents, boxesReady, boxFood, forerunnerOf, tasksOf } from "@/advance/seaPet/petRules";
import { SEA_PET_SWITCH, SeaPetOp, SeaPetRequest } from "@/advance/seaPet/protocol";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { CardAccount } from "./shared/CardAccount";
import { cardSystemFeature } from "./shared/cardSystemFeature";

const VETERAN_BOXES = 2;

const shared = cardSystemFeature(seaPetSystem);
const accountOf = (player: Player) => new CardAccount(player, seaPetSystem);

/**
 * An empty list of pets, as when the requested one is not active, ends in the same refusal as
 * boxes that are not full.
 */
function openBoxes(player: Player, pets: readonly UpgradeTemp[]): void {
  ensureOpen(player, SEA_PET_SWITCH);
  const boxes = pets.map((pet) => ({ pet, ready: boxesReady(pet, (tid) => countOf(player, tid)) }));
  const full = boxes.filter(({ ready }) => ready > 0);
  ensure(full.length > 0, "no box is full");
  const times = ({ tid, count }: GoodsAmount, factor: number) => ({ tid, count: count * factor });
  // One charge covers all full boxes: where the food is 10 and `ready` is 3, it takes 30, and the
  // contents below are tripled to match.
  charge(
    player,
    full.map(({ pet, ready }) => times(boxFood(pet), ready)),
    GoodsReason.Upgrade,
  );
  const found = full.flatMap(({ pet, ready }) => boxContents(pet).map((goods) => times(goods, ready)));
  give(player, found, GoodsReason.Reward);
}

/** The tasks of a pet wait until those of its forerunner are complete. */
const petTasks: TaskList = {
  offers(player, { tid }) {
    if (!isOpen(player, SEA_PET_SWITCH)) return false;
    const account = accountOf(player);
    // The rows list their tasks, not the other way round, so the pet is found by searching for the
    // task.
    const pet = account.getAllTemp().find((each) => tasksOf(each).includes(tid));
    const before = tasksOf(pet && account.cardRow(forerunnerOf(pet)));
    // `every` holds for an empty list, so a task with nothing listed before it is offered at once.
    return taskRows(TaskType.MountSea)
      .filter((row) => before.includes(row.tid))
      .every((row) => isClaimed(player, row) || canClaim(player, row));
  },
};

export default defineServerFeature({
  ...shared,
  requests: [
    ...shared.requests,
    on(SeaPetRequest.openBoxes, [SeaPetOp.OpenBoxes, arg.natural], (player, _op, son) =>
      openBoxes(
        player,
        accountOf(player)
          .activeCards()
          .filter(({ sonType }) => sonType === son),
      ),
    ),
    on(SeaPetRequest.openAll, [SeaPetOp.OpenAll], (player) => openBoxes(player, accountOf(player).activeCards())),
  ],
  taskLists: { [TaskType.MountSea]: petTasks },
  // Calls the shared seeding that it replaces, then adds food for two boxes of each pet: 10 per
  // box makes 20.
  seedVeteran(player) {
    shared.seedVeteran?.(player);
    const food = accountOf(player)
      .getAllTemp()
      .map((pet) => boxFood(pet));
    give(
      player,
      food.map(({ tid, count }) => ({ tid, count: count * VETERAN_BOXES })),
      GoodsReason.Quiet,
    );
  },
});
