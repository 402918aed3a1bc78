/*
 * Serves the theme days of a new server, with gifts for sale, one group buy a day and team gifts
 * that depend on how many have joined it. Requests first pass through offer, which checks the
 * kind, the day and the switch. A paid group buy marks the player as joined and raises the world's
 * count, and that count together with the residents decides which team gifts are earned. After the
 * last theme day, settle mails whatever was earned but not claimed.
 */
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  sessionMemory,
  startOfDay,
  type World,
  worldRecord,
} from "@sandbox/server/runtime";
import { NSG_SWITCH, NsgOp, type NsgPurchases, NsgPush, NsgRequest } from "@/activity/serverGrowth/protocol";
import {
  buyersNeeded,
  giftLimit,
  giftPrice,
  groupBuyPrice,
  isThemeDayOpen,
  NsgOffer,
  nsgGoods,
  nsgOffers,
  themeDays,
} from "@/activity/serverGrowth/rules";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { mergeGoods, multiplyGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { TaskType } from "@/guide/task/protocol";
import { meets } from "../core/conditions";
import { charge, give } from "../core/goods/inventory";
import { isOpen } from "../core/switches";
import { type Product, sell } from "../shop/payments";
import { giveOrMail, sendMail } from "../social/mail/mail";
import { RESIDENTS } from "../social/people/Resident";
import { mailLastGoals } from "./lastGoals";

/**
 * Keys end in the theme day: gs_ marks a joined group buy, bp_ lists the claimed team gifts, and
 * c_ holds the bought count of each gift by id.
 */
const purchases = playerRecord("serverGrowth", (): NsgPurchases => ({}));
/** The players who have joined each day's group buy. */
const joiners = worldRecord("groupBuys", (): Record<number, number> => ({}));
/** The number that the client was last told, by day. */
const told = sessionMemory((): Record<number, number> => ({}));

/** Residents join over the day, most of them by the evening. */
const RESIDENTS_JOIN_IN = 0.75;

/**
 * Residents join evenly until 18:00, which is 0.75 of the day: at 09:00 the share is 0.375 / 0.75,
 * so half of them. Players who joined are added on top. The day must have begun, or the share
 * would be negative.
 */
function buyersOf(world: World, day: number): number {
  const begun = startOfDay(world.openedAt) + (day - 1) * DAY;
  const share = Math.min(1, (world.now - begun) / DAY / RESIDENTS_JOIN_IN);
  return Math.floor(RESIDENTS * share) + (joiners.of(world)[day] ?? 0);
}

function sendBuyers(player: Player, day: number): void {
  const count = buyersOf(player.world, day);
  // Remembered so that onSecond does not push the same number again.
  told.of(player)[day] = count;
  player.push(NsgPush.buyers, { [`pn_${day}`]: count });
}

function offer(player: Player, kind: number, id: number): PrivilegeTemp {
  const row = found(PrivilegeTempCate.instance.getTempById(id), "no such offer");
  // The id comes from the client. Comparing the kind keeps, for example, a team gift from being
  // bought as a gift for sale.
  ensure(row.masterType === kind && isThemeDayOpen(row.sonType, player.world.openDay), "not on offer");
  ensure(isOpen(player, NSG_SWITCH), "closed");
  return row;
}

function send(player: Player): void {
  player.push(NsgPush.purchases, purchases.of(player));
}

function buyGift(player: Player, id: number, count: number): void {
  const gift = offer(player, NsgOffer.Gift, id);
  ensure(meets(player, gift), "not reached");
  const record = purchases.of(player);
  const bought = record[`c_${gift.sonType}`] ?? {};
  // The limit covers all purchases together: with a limit of 5 and 3 bought, an order of 3 makes 6
  // and is refused whole.
  const total = (bought[id] ?? 0) + count;
  ensure(total <= giftLimit(gift), "sold out");
  // Charged before anything is recorded or given, so goods are handed out only after the price has
  // been taken.
  charge(player, multiplyGoods([giftPrice(gift)], count), GoodsReason.Purchase);
  record[`c_${gift.sonType}`] = { ...bought, [id]: total };
  give(player, multiplyGoods(nsgGoods(gift), count), GoodsReason.Reward);
  send(player);
}

const groupBuy: Product = {
  name: "group buy",
  // Refuses a second join of the same day before any money is asked for.
  check(player, id) {
    const { sonType } = offer(player, NsgOffer.GroupBuy, id);
    ensure(!purchases.of(player)[`gs_${sonType}`], "joined already");
  },
  // Joining is recorded here and not when the order is placed. The buyers are sent last, when the
  // count already includes this player.
  grant(player, id) {
    const pack = offer(player, NsgOffer.GroupBuy, id);
    const count = joiners.of(player.world);
    purchases.of(player)[`gs_${pack.sonType}`] = 1;
    count[pack.sonType] = (count[pack.sonType] ?? 0) + 1;
    giveOrMail(player, nsgGoods(pack), GoodsReason.Reward);
    send(player);
    sendBuyers(player, pack.sonType);
  },
};

/** The team gifts of a day that the player has earned and not claimed. */
function earnedGifts(player: Player, day: number): PrivilegeTemp[] {
  const record = purchases.of(player);
  if (!record[`gs_${day}`]) return [];
  const buyers = buyersOf(player.world, day);
  // The count can still rise after the player joined, so a gift out of reach in the morning may be
  // earned by the evening.
  return nsgOffers(NsgOffer.TeamGift, day).filter(
    (gift) => buyers >= buyersNeeded(gift) && !record[`bp_${day}`]?.includes(gift.id),
  );
}

/**
 * Marks the gifts as claimed and returns their goods merged, but hands out nothing. The caller
 * must give or mail the result, or it is lost.
 */
function take(player: Player, gifts: readonly PrivilegeTemp[]) {
  const record = purchases.of(player);
  for (const { id, sonType } of gifts) record[`bp_${sonType}`] = [...(record[`bp_${sonType}`] ?? []), id];
  return mergeGoods(gifts.flatMap(nsgGoods));
}

function claimTeamGift(player: Player, id: number): void {
  const { sonType } = offer(player, NsgOffer.TeamGift, id);
  // A gift that is unearned or already claimed is not among the earned ones, so the list is empty
  // and the request is refused.
  const gifts = earnedGifts(player, sonType).filter((gift) => gift.id === id);
  ensure(gifts.length > 0, "nothing to claim");
  give(player, take(player, gifts), GoodsReason.Reward);
  send(player);
}

/** After the last day come by mail the gifts of the group buys that the player has paid for, and what was reached. */
function settle(player: Player): void {
  if (player.world.openDay > themeDays()) {
    mailLastGoals(player, NSG_SWITCH, TaskType.NewServerGrowth);
    const goods = take(
      player,
      sequence(themeDays(), 1).flatMap((day) => earnedGifts(player, day)),
    );
    if (goods.length > 0) sendMail(player, { key: "group_buy", goods });
  }
  send(player);
}

export default defineServerFeature({
  products: [groupBuy],
  taskLists: {
    [TaskType.NewServerGrowth]: {
      isOn: (player) => isOpen(player, NSG_SWITCH),
      offers: (player, { p1 = 0 }) => isThemeDayOpen(p1, player.world.openDay),
    },
  },
  requests: [
    on(NsgRequest.operate, [NsgOp.Panel, arg.count], (player, _op, day) => {
      ensure(isThemeDayOpen(day, player.world.openDay), "not begun");
      sendBuyers(player, day);
    }),
    on(NsgRequest.operate, [NsgOp.BuyGift, arg.count, arg.count], (player, _op, id, count) =>
      buyGift(player, id, count),
    ),
    on(NsgRequest.operate, [NsgOp.Join, arg.count], (player, _op, id) => {
      // The price is worked out first, so a pack that is not on offer is refused before a sale
      // begins.
      sell(player, groupBuy, id, groupBuyPrice(offer(player, NsgOffer.GroupBuy, id)));
    }),
    on(NsgRequest.operate, [NsgOp.ClaimTeamGift, arg.count], (player, _op, id) => claimTeamGift(player, id)),
  ],
  onLogin: settle,
  onNewDay: settle,
  // Pushes only when today's number differs from the one last told. A new session has been told
  // nothing, so it gets the number on the first second. After the last theme day nothing is sent.
  onSecond(player) {
    const { openDay } = player.world;
    if (openDay <= themeDays() && told.of(player)[openDay] !== buyersOf(player.world, openDay))
      sendBuyers(player, openDay);
  },
});
