/*
 * Connects the goods modules to the server: it sends a player's stacks at login, routes requests
 * to use or move goods, and registers boxes, worn equipment and its attributes with the runtime.
 * The work itself is done by the modules for inventory, using and wearing.
 */
import { arg, defineServerFeature, gmCommand, Order, on } from "@sandbox/server/runtime";
import * as v from "valibot";
import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { ConsumableType } from "@/core/goods/goodsKinds";
import { GoodsPush, GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { equipmentAttrs, rebirthFault, wearFault } from "@/core/goods/rules";
import { give, giveConfigured } from "./goods/inventory";
import { allStacks, stacksIn } from "./goods/stacks";
import { openBoxes, useGoods } from "./goods/using";
import { moveGoods } from "./goods/wearing";
import { profileOf } from "./player/profile";
import { rebirth } from "./rebirth";

const moveSchema = v.object({ fb: arg.natural, tb: arg.natural, id: arg.natural });

export default defineServerFeature({
  order: Order.Early,

  // Stocks the veteran from a configuration value, without announcing the reason as a reward.
  seedVeteran: (player) => giveConfigured(player, "VETERAN_GOODS"),
  onLogin: (player) => player.push(GoodsPush.all, allStacks(player)),

  requests: [
    on(GoodsRequest.use, [arg.natural, arg.natural, arg.count], useGoods),
    on(GoodsRequest.move, [arg.natural, arg.natural, arg.natural], (player, fb, tb, id) =>
      moveGoods(player, { fb, tb, id }),
    ),
    on(GoodsRequest.moveBatch, [null, null, null, arg.list(moveSchema)], (player, _a, _b, _c, moves) => {
      // The moves run in order, each seeing the result of the one before. A refusal in any of them
      // ends the request and undoes the earlier ones.
      for (const move of moves) moveGoods(player, move);
    }),
  ],

  goodsEffects: [
    { sonType: ConsumableType.Box, apply: openBoxes },
    { sonType: ConsumableType.MysteryBox, apply: openBoxes },
  ],
  wornBags: [
    {
      bag: BagType.WornEquipment,
      sonTypes: GoodsSonTypeArray.EQUIP_TYPE_ARRAY,
      // The level is checked first, and the rebirth is asked about only if the level raises no
      // objection, so the player gets one reason at a time.
      fault: (player, template) =>
        wearFault(template, profileOf(player).grade) ?? rebirthFault(template, rebirth.of(player).grade),
    },
  ],
  // Equipment lying in the bag adds nothing; each worn piece gives a record of its own.
  attributes: (player) => stacksIn(player, BagType.WornEquipment).map(equipmentAttrs),

  gm: {
    give: gmCommand("发放物品 <物品Id> <数量>", [arg.count, arg.count], (player, tid, count) =>
      give(player, [{ tid, count }], GoodsReason.GameMaster),
    ),
  },
});
