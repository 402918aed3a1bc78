/*
 * Sells the rows of the goods shops within their limits by day, week, month and lifetime.
 * `buyShopGoods` asks every question first, then charges, gives, stores the new counts and tells
 * the client and the listeners. Counts are stored with the day of the purchase and brought up to
 * date by `boughtOf` whenever they are read, so nothing has to reset them. Other features add
 * their own conditions through `shopChecks` or call `buyShopGoods` with extras.
 */
import {
  arg,
  dayOf,
  defineServerFeature,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { ShopPush, ShopRequest } from "@/shop/goods/protocol";
import { type BoughtCounts, isListed, priceOf, type ShopGoodsTemp, shopSwitch } from "@/shop/goods/rules";
import { ShopUtils } from "@/shop/goods/ShopUtils";
import { charge, give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { PERIODS } from "./periods";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By sell type, what a feature asks of its buyers beyond the tables' columns. It refuses where that fails. */
    shopChecks?: Readonly<Record<number, (player: Player, row: ShopGoodsTemp, times: number) => void>>;
  }
}

/** The counts as they stood after the last purchase, and its day. */
type Purchases = Required<BoughtCounts> & { day: number };

/**
 * Stands for a row never bought. With all counts at 0, its day makes no difference.
 */
const NONE: Purchases = { db: 0, wb: 0, mb: 0, lb: 0, day: 0 };

const stored = playerRecord("shopGoods", (): Record<number, Purchases> => ({}));

export const shopGoodsBought = serverEvent<[row: ShopGoodsTemp, times: number]>();

/**
 * Keeps a count only if the stored day and today fall into the same period, and changes nothing in
 * the record. With 3 bought yesterday in the same week and month, `db` is 0 and the others are 3;
 * `lb` never expires.
 */
function boughtOf(player: Player, rowId: number): Required<BoughtCounts> {
  const { day, db, wb, mb, lb } = stored.of(player)[rowId] ?? NONE;
  const today = dayOf(player.now);
  const ifSame = (period: keyof typeof PERIODS, count: number) =>
    PERIODS[period](day) === PERIODS[period](today) ? count : 0;
  return { db: ifSame("day", db), wb: ifSame("week", wb), mb: ifSame("month", mb), lb };
}

/** @param extras What the buyer has chosen besides, so that one box shows all that he gets. */
export function buyShopGoods(
  player: Player,
  rowId: number,
  times: number,
  extras: readonly GoodsAmount[] = [],
): ShopGoodsTemp {
  const row = found(TemplateManager.getRow("shopgoodstemp", rowId), "no such goods");
  const switchId = shopSwitch(row.selltype);
  if (switchId) ensureOpen(player, switchId);
  const bought = boughtOf(player, rowId);
  if (!isListed(row, profileOf(player).svip)) refuseWithTip("pack_locked");
  // The current counts are laid over the row, so that the limit is measured against what was
  // bought in this period.
  if (times > ShopUtils.canBuyCount({ ...row, ...bought })) refuseWithTip("shop58");
  // The last questions before the charge; a check refuses by throwing.
  for (const { shopChecks } of player.world.features.having("shopChecks"))
    shopChecks[row.selltype]?.(player, row, times);

  charge(player, priceOf(row, times), GoodsReason.Purchase);
  // `times` multiplies the row's goods but not the extras, which are given as they stand.
  give(player, [{ tid: row.itemid, count: row.count * times }, ...extras], GoodsReason.Reward);
  // Builds on the counts from `boughtOf`, in which ended periods are already 0. Adding to the
  // stored ones would carry old purchases over, since the day is renewed here.
  stored.of(player)[rowId] = {
    db: bought.db + times,
    wb: bought.wb + times,
    mb: bought.mb + times,
    lb: bought.lb + times,
    day: dayOf(player.now),
  };
  sendBought(player, [rowId]);
  shopGoodsBought.emit(player, row, times);
  return row;
}

/**
 * Without `rowIds` it sends each row the player has ever bought, including those whose counts have
 * gone back to 0.
 */
function sendBought(player: Player, rowIds = Object.keys(stored.of(player)).map(Number)): void {
  player.push(ShopPush.bought, Object.fromEntries(rowIds.map((rowId) => [rowId, boughtOf(player, rowId)])));
}

/**
 * Takes only row and times from the client; extras come from server code.
 */
export default defineServerFeature({
  requests: [on(ShopRequest.buy, [arg.count, arg.count], buyShopGoods)],
  onLogin: (player) => sendBought(player),
  // The counts change at midnight without a purchase, so the client has to be told.
  onNewDay: (player) => sendBought(player),
});
