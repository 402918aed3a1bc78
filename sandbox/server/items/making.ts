import { defineServerFeature, found, on, type Player, serverEvent, when } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { ItemTask } from "@/items/bag/ItemTask";
import { MAKE_SWITCH, MakePush, MakeRequest } from "@/items/make/protocol";
import { makeRowFor } from "@/items/make/rules";
import { charge, give } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { profileOf } from "../core/player/profile";
import { rebirth } from "../core/rebirth";
import { ensureOpen } from "../core/switches";
import { countTask } from "../guide/tasks/taskBook";

export const equipmentMade = serverEvent<[tid: number]>();

function make(player: Player): void {
  ensureOpen(player, MAKE_SWITCH);
  const row = found(makeRowFor(profileOf(player).grade, rebirth.of(player).grade), "nothing to make");
  const { world } = player;
  const { tid } = found(
    world.pickByWeight(parseGoodsList(row.pool), ({ count }) => count),
    "an empty pool",
  );
  const bonus = world.randomBelow(row.maxBonus + 1);
  const extras = row.attrs.filter(() => world.random() < row.attrChance);

  charge(player, row.cost, GoodsReason.Compose);
  give(player, [{ tid, count: 1, p1: bonus, p5: extras.join(",") }], GoodsReason.Quiet);
  const { id } = found(stacksIn(player, BagType.Equipment).at(-1), "the piece is not in the bag");
  player.beforeCommit(() => player.push(MakePush.made, { id }));
  equipmentMade.emit(player, tid);
}

export default defineServerFeature({
  requests: [on(MakeRequest.make, [], make)],
  listeners: [when(equipmentMade, (player) => countTask(player, ItemTask.Make))],
});
