import { arg, defineServerFeature, ensure, found, on, type Player, sessionMemory, when } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { blessingsOn } from "@/pve/modes/blessings";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { charge } from "../core/goods/inventory";
import { mapEntered, mapOf } from "../world/maps";
import { fightOf } from "./bossRoom/Room";

/** The buffs bought on the present map. */
const bought = sessionMemory(() => ({ buffs: [] as number[] }));

function buy(player: Player, buff: number): void {
  ensure(fightOf(player), "the fight is over");
  const sold = blessingsOn(mapOf(player)?.type ?? 0);
  const [, price] = found(
    sold.find(([id]) => id === buff),
    "not sold here",
  );
  const { buffs } = bought.of(player);
  ensure(!buffs.includes(buff), "bought already");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  buffs.push(buff);
  player.push(MapPush.buffs, [{ id: player.id, buff, caster: player.id }]);
  player.push(MapPush.buffBought, { id: buff });
}

export default defineServerFeature({
  requests: [on(MapRequest.buyBuff, [arg.count], buy)],
  listeners: [
    when(mapEntered, (player, { type }) => {
      bought.reset(player);
      const sold = blessingsOn(type);
      if (sold.length === 0) return;
      player.push(
        MapPush.buffsOnSale,
        sold.map(([buff]) => buff),
      );
    }),
  ],
});
