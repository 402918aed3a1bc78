/*
 * Makes one piece of equipment per request. The player's grade and rebirth grade choose a row, the
 * row's pool yields a piece by weight, its traits are rolled, and only then are the cost charged
 * and the piece given. The event at the end moves the task count on through the listener below.
 */
import { defineServerFeature, found, on, type Player, serverEvent, when } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason, type GoodsTraits } from "@/core/goods/protocol";
import { ItemTask } from "@/items/bag/ItemTask";
import { MAKE_SWITCH, MakePush, MakeRequest } from "@/items/make/protocol";
import { type MakeTemp, makeRowFor } from "@/items/make/rules";
import { charge, give } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { profileOf } from "../core/player/profile";
import { rebirth } from "../core/rebirth";
import { ensureOpen } from "../core/switches";
import { countTask } from "../guide/tasks/taskBook";

export const equipmentMade = serverEvent<[tid: number]>();

/** The bonus and the extra attributes with which a piece comes off the anvil. */
export function rollTraits({ maxBonus, attrs, attrChance }: MakeTemp, random: () => number): GoodsTraits {
  // The factor is one more than maxBonus so that the top value can come up: with maxBonus 4, a
  // draw of 0.9 gives floor(4.5) = 4.
  const bonus = Math.floor(random() * (maxBonus + 1));
  return { p1: bonus, p5: attrs.filter(() => random() < attrChance).join(",") };
}

function make(player: Player): void {
  ensureOpen(player, MAKE_SWITCH);
  const row = found(makeRowFor(profileOf(player).grade, rebirth.of(player).grade), "nothing to make");
  const { world } = player;
  const { tid } = found(
    world.pickByWeight(parseGoodsList(row.pool), ({ count }) => count),
    "an empty pool",
  );
  const traits = rollTraits(row, () => world.random());

  charge(player, row.cost, GoodsReason.Compose);
  give(player, [{ tid, count: 1, ...traits }], GoodsReason.Quiet);
  // The new piece is taken to be the last stack of the bag, so nothing may be added to the bag
  // between the giving and this line.
  const { id } = found(stacksIn(player, BagType.Equipment).at(-1), "the piece is not in the bag");
  player.beforeCommit(() => player.push(MakePush.made, { id }));
  equipmentMade.emit(player, tid);
}

export default defineServerFeature({
  requests: [on(MakeRequest.make, [], make)],
  listeners: [when(equipmentMade, (player) => countTask(player, ItemTask.Make))],
});
