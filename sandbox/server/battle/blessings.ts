/*
 * Sells buffs for a boss fight and pays their price back when the fight ended too late to count.
 * What a map's type sells is looked up afresh on entering, on buying and on paying back, and the
 * buffs on the player are the record of what he bought.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { blessingsOn } from "@/pve/modes/blessings";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { charge, give } from "../core/goods/inventory";
import { mapEntered, mapOf } from "../world/maps";
import { wasTooLate } from "./bossRoom/BossMode";
import { bossFightEnded } from "./bossRoom/fight";
import { fightOf } from "./bossRoom/Room";
import { giveFightBuffs, hasFightBuff } from "./fightBuffs";

function buy(player: Player, buff: number): void {
  ensure(fightOf(player), "the fight is over");
  const sold = blessingsOn(mapOf(player)?.type ?? 0);
  const [, price] = found(
    sold.find(([id]) => id === buff),
    "not sold here",
  );
  // Each buff is sold once a fight, and every check comes before the charge, so a refusal costs
  // nothing.
  ensure(!hasFightBuff(player, buff), "bought already");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  giveFightBuffs(player, [buff]);
  player.push(MapPush.buffBought, { id: buff });
}

function giveBack(player: Player, sceneType: number): void {
  // The buffs must still be on the player when the fight's end is announced, or the sum comes to
  // 0.
  const price = sumOf(blessingsOn(sceneType), ([buff, each]) => (hasFightBuff(player, buff) ? each : 0));
  if (price > 0) give(player, [{ tid: Currency.point, count: price }], GoodsReason.Drop);
}

export default defineServerFeature({
  requests: [on(MapRequest.buyBuff, [arg.count], buy)],
  listeners: [
    when(bossFightEnded, (player, sceneType, end) => {
      if (wasTooLate(end)) giveBack(player, sceneType);
    }),
    when(mapEntered, (player, { type }) => {
      const sold = blessingsOn(type);
      // Maps that sell nothing send no empty list.
      if (sold.length === 0) return;
      player.push(
        MapPush.buffsOnSale,
        sold.map(([buff]) => buff),
      );
    }),
  ],
});
