/*
 * Prepares a side for pair scenarios directly on the server, without going through requests. The
 * GM orders run first, then the player gets a band of his own and a single grant of currencies,
 * tokens, gifts and swords. Scenarios can afterwards pick from his equipment by the ids that
 * piecesOf returns.
 */
import { give } from "@sandbox/server/core/goods/inventory";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { createBand } from "@sandbox/server/warband/bands";
import { StaticData } from "@/core/config/StaticData";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { COUPLE_COIN } from "@/couple/model/rules";
import { PVP_TICKET } from "@/couple/pvp/protocol";
import { TRIAL_TICKET } from "@/couple/trial/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { BID_TOKEN } from "@/guild/bids/protocol";
import type { Side } from "./Side";

export const ROSE = 300131761;
/** The kind that two of them marry with. */
export const BETROTHAL_GIFT = 1;
const SWORD = 200130001;

export function stock(side: Side): void {
  side.onServer((player) => {
    for (const order of ["unlock", "level 120"]) player.runGmCommand(order);
    const plenty = [
      Currency.point,
      Currency.lingyu,
      BETROTHAL_TOKEN,
      BID_TOKEN,
      COUPLE_COIN,
      PVP_TICKET,
      TRIAL_TICKET,
      ROSE,
    ].map((tid) => ({
      tid,
      count: 1_000_000,
    }));
    // Only the first column of each gift row, its tid, is used.
    const gifts = StaticData.FRIEND_GIFTS.map(([tid]) => ({ tid, count: 1000 }));
    // The name is built from the player's own, so two stocked sides get bands with different
    // names.
    createBand(player.world, `队${player.name}`, player);
    give(player, [...plenty, ...gifts, { tid: SWORD, count: 10 }], GoodsReason.Quiet);
  });
}

/** The pieces that the player could give away. */
export const piecesOf = (side: Side): number[] =>
  side.onServer((player) => stacksIn(player, BagType.Equipment).map(({ id }) => id));
