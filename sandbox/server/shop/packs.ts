/*
 * Sells gift packs, gives them away and hands them over. A purchase goes through `sell` with the
 * `giftPack` product, whose `grant` charges goods where the price is not in money, records the
 * purchase and then either delivers or leaves the reward for `claim`. Packs earned in other ways
 * enter by `givePack` or `takeLeftPacks`. The counts, timers and unclaimed marks all live in
 * packStates.ts, and `packReceived` tells other features of a delivery.
 */
import {
  arg,
  dayOf,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  SECOND,
  serverEvent,
} from "@sandbox/server/runtime";
import { conditionsOfPack } from "@/core/conditions/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PackRequest, PushPackOp } from "@/shop/packs/protocol";
import { FOR_MONEY, mayStartTimer, priceInYuan, purchasesLeft } from "@/shop/packs/rules";
import { ZERO_PACKS } from "@/shop/zero/rules";
import { conditionTest } from "../core/conditions";
import { charge, ensureRoomFor } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { giveOrMail } from "../social/mail/mail";
import { packState, sendAllPacks, updatePack } from "./packStates";
import { type Product, sell } from "./payments";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By master type, what a feature asks of its packs beyond the table's columns. It refuses where that fails. */
    packChecks?: Readonly<Record<number, (player: Player, pack: GiftPackTemp) => void>>;
  }
}

/** The goods of a pack have been handed over. */
export const packReceived = serverEvent<[pack: GiftPackTemp]>();

export function packById(tid: number): GiftPackTemp {
  return found(IndulgenceGiftCate.instance.getTempById(tid), "no such pack");
}

function isReached(player: Player, pack: GiftPackTemp): boolean {
  const reached = conditionTest(player);
  // The pack named by `after` must have been had in its own present period, so when that one
  // renews, this one locks again. A pack without conditions passes the second test, as `every` is
  // true for an empty list.
  const isNext = !pack.after || packState(player, packById(pack.after)).count > 0;
  return isNext && conditionsOfPack(pack).every(({ type, value }) => reached(type, value));
}

function ensureOffered(player: Player, pack: GiftPackTemp): void {
  if (!isReached(player, pack)) refuseWithTip("pack_locked");
  if (purchasesLeft(pack, packState(player, pack).count) === 0) refuseWithTip("pack_sold_out");
  // All features that name the master type must agree, unlike `packPeriods`, where the first one
  // decides.
  for (const { packChecks } of player.world.features.having("packChecks")) packChecks[pack.mastype]?.(player, pack);
}

/** A row without a price is a reward, which only its own conditions or its feature's checks can hand out as a pack. */
function ensureForSale({ world }: Player, pack: GiftPackTemp): void {
  // It is enough that a check exists; whether it passes is left to `ensureOffered`. The tiers of
  // passes rely on this order: they count as checked here and are then refused by their own check.
  const isChecked = world.features.having("packChecks").some(({ packChecks }) => packChecks[pack.mastype]);
  ensure(pack.price !== undefined || isChecked || conditionsOfPack(pack).length > 0, "a reward, not for sale");
}

function handOver(player: Player, pack: GiftPackTemp): void {
  // Goes by `giveOrMail`, since a purchase may be granted some time after the room was checked.
  giveOrMail(player, previewGoods(pack.preview), GoodsReason.Reward);
  packReceived.emit(player, pack);
}

const giftPack: Product = {
  name: "gift pack",
  check(player, tid) {
    const pack = packById(tid);
    const { endTime = 0, unclaimed } = packState(player, pack);
    ensureForSale(player, pack);
    ensureOffered(player, pack);
    ensure(!unclaimed, "the last purchase is unclaimed");
    // `endTime` is in seconds and `player.now` in milliseconds. A timed pack whose timer was never
    // started has an end of 0 and so counts as expired.
    if (pack.duration && player.now > endTime * SECOND) refuseWithTip("pack_expired");
  },
  checkRoom(player, tid) {
    const { claimLater, preview } = packById(tid);
    // A pack to be claimed later needs no room yet; `claim` asks for it then.
    if (!claimLater) ensureRoomFor(player, previewGoods(preview));
  },
  grant(player, tid) {
    const pack = packById(tid);
    const { buytype = FOR_MONEY, price = 0, claimLater, mastype } = pack;
    const reason = mastype === ZERO_PACKS ? GoodsReason.Deposit : GoodsReason.Purchase;
    if (buytype !== FOR_MONEY) charge(player, [{ tid: buytype, count: price }], reason);
    // Recorded before the delivery, so listeners of `packReceived` already find the new count.
    // `unclaimed` is set from the row, which blocks the next purchase until `claim` clears it.
    updatePack(player, pack, { count: packState(player, pack).count + 1, unclaimed: claimLater });
    if (!claimLater) handOver(player, pack);
  },
};

export function buyPack(player: Player, pack: GiftPackTemp): void {
  sell(player, giftPack, pack.tid, priceInYuan(pack));
}

/** Hands over a pack that the player has earned in another way than by its price. */
export function givePack(player: Player, pack: GiftPackTemp): void {
  ensureOffered(player, pack);
  // Room is checked before the count goes up, so a refusal here does not use up a purchase.
  ensureRoomFor(player, previewGoods(pack.preview));
  updatePack(player, pack, { count: packState(player, pack).count + 1 });
  handOver(player, pack);
}

/** Takes the free packs that were reached but never claimed, for the mail that brings them once their time is over. */
export function takeLeftPacks(player: Player, packs: readonly GiftPackTemp[]): GoodsAmount[] {
  return packs.flatMap((pack) => {
    // Marking the pack as had makes a second call return nothing for it in the same period. The
    // caller has to deliver the goods; `packReceived` is not emitted for them.
    if (packState(player, pack).count > 0 || !isReached(player, pack)) return [];
    updatePack(player, pack, { count: 1 });
    return previewGoods(pack.preview);
  });
}

function claim(player: Player, pack: GiftPackTemp): void {
  ensure(packState(player, pack).unclaimed === true, "nothing to claim");
  ensureRoomFor(player, previewGoods(pack.preview));
  updatePack(player, pack, { unclaimed: false });
  handOver(player, pack);
}

/** While the timer runs, and after its only run, asking again changes nothing. */
function startTimer(player: Player, pack: GiftPackTemp): void {
  const duration = found(pack.duration, "not a timed pack");
  const { endTime = 0 } = packState(player, pack);
  if (!mayStartTimer(pack, endTime, player.second)) return;
  // A new run starts with a clean count. This must come before `ensureOffered`, which would
  // otherwise see the purchases of the last run and could call the pack sold out.
  if (endTime) updatePack(player, pack, { count: 0 });
  ensureOffered(player, pack);
  updatePack(player, pack, { endTime: player.second + duration });
}

/**
 * Login and a new day send the states again because a period can pass without any purchase, and
 * `updatePack` alone would never tell the client.
 */
export default defineServerFeature({
  products: [giftPack],
  requests: [
    on(PackRequest.buy, [null, arg.count], (player, _empty, tid) => buyPack(player, packById(tid))),
    on(PackRequest.claim, [null, arg.count], (player, _empty, tid) => claim(player, packById(tid))),
    on(PackRequest.pushPack, [PushPackOp.StartTimer, arg.count], (player, _op, tid) =>
      startTimer(player, packById(tid)),
    ),
    on(PackRequest.pushPack, [PushPackOp.Popped, arg.count], (player, _op, tid) =>
      updatePack(player, packById(tid), { poppedDay: dayOf(player.now) }),
    ),
  ],
  onLogin: sendAllPacks,
  onNewDay: sendAllPacks,
});
