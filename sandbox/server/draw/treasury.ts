/*
 * Keeps for each player a pool of slots with limited stock, which draws empty step by step and a
 * refresh deals anew. A draw checks the stock, charges, then takes drops one after another from
 * the pool in the record, while a refresh replaces that pool altogether. The client gets the whole
 * pool after either, and at login.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GoodsReason } from "@/core/goods/protocol";
import {
  TREASURY_COIN,
  TREASURY_SOURCE,
  TREASURY_SWITCH,
  TreasuryOp,
  type TreasuryPool,
  TreasuryPush,
  TreasuryRequest,
} from "@/draw/treasury/protocol";
import { dropsLeft, isUntouched, leftOf, priceOf, slotsOf, TEN, takenOf, treasuryPrices } from "@/draw/treasury/rules";
import { charge, giveConfigured } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { type Drawn, GRAND_LUCK } from "./shared/drawPrizes";
import { award } from "./shared/draws";
import { refusable } from "./shared/refusable";

/**
 * Slots are numbered from 1, so slots 1 to 3 carry the grand luck in takeDrop.
 */
const GREAT_SLOTS = 3;

/** So that every slot that was ever dealt has a number of its own. */
const SLOTS_PER_DEAL = 100;

/**
 * Slot 3 of deal 2 gets itemid 2 * 100 + 3 = 203. The ids of two deals stay apart as long as a
 * pool has at most 100 slots. Nothing is taken yet, hence the empty bg.
 */
function deal(number: number): TreasuryPool {
  const slots = ConfigManager.instance.getDataByName("TREASURY_POOL") ?? [];
  const entries = slots.map(([id = 0, c = 0, s = 0], index) => [
    index + 1,
    { id, c, s, itemid: number * SLOTS_PER_DEAL + index + 1 },
  ]);
  return { ag: Object.fromEntries(entries), bg: {} };
}

export const treasuries = playerRecord("treasury", () => ({ deals: 1, pool: deal(1) }));

const pushPool = (player: Player): void => player.push(TreasuryPush.pool, treasuries.of(player).pool);

function takeDrop(player: Player, pool: TreasuryPool): Drawn {
  const slot = found(
    player.world.pickByWeight(slotsOf(pool), (number) => leftOf(pool, number)),
    "an empty pool",
  );
  // The count must rise before the next drop is picked, because the weights come from what is
  // left; otherwise a draw of several could take more from a slot than it holds.
  pool.bg = { ...pool.bg, [slot]: { s: takenOf(pool, slot) + 1 } };
  const { id: tid = 0, c: count = 0 } = pool.ag[slot] ?? {};
  return { tid, count, luck: slot <= GREAT_SLOTS ? GRAND_LUCK : 0, isCertain: false };
}

function draw(player: Player, count: number): void {
  ensureOpen(player, TREASURY_SWITCH);
  const { pool } = treasuries.of(player);
  // With 4 drops left a request for 5 is refused whole, before any payment, rather than cut down
  // to 4.
  ensure(count >= 1 && count <= Math.min(TEN, dropsLeft(pool)), "not so many left");
  charge(player, [{ tid: TREASURY_COIN, count: priceOf(count) }], GoodsReason.Use);
  const prizes = Array.from({ length: count }, () => takeDrop(player, pool));
  pushPool(player);
  award(player, TREASURY_SOURCE, prizes);
}

/** Free once nothing is left. */
function refresh(player: Player): void {
  ensureOpen(player, TREASURY_SWITCH);
  const record = treasuries.of(player);
  // Keeps a player from paying for a pool from which he has taken nothing.
  ensure(!isUntouched(record.pool), "a full pool already");
  if (dropsLeft(record.pool) > 0) {
    charge(player, [{ tid: TREASURY_COIN, count: treasuryPrices().refresh }], GoodsReason.Use);
  }
  // The number rises before the deal, since it goes into the itemids: the first refresh makes deal
  // 2, whose ids begin at 201.
  record.deals++;
  record.pool = deal(record.deals);
  pushPool(player);
}

export default defineServerFeature({
  requests: [
    on(TreasuryRequest.treasury, [TreasuryOp.Draw, arg.count], (player, _op, count) =>
      refusable(TREASURY_SOURCE, () => draw(player, count)),
    ),
    on(TreasuryRequest.treasury, [TreasuryOp.Refresh, 0], refresh),
  ],
  onLogin: pushPool,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_TREASURY_GOODS"),
});
