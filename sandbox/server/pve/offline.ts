/*
 * Pays players for time away and for sweeps, which grant a fixed span of income at once. Both work
 * out income from the hourly output over a span of seconds and share one payment step. Receiving
 * moves the stored start second forward, while a sweep leaves it alone and adds to the day's
 * counters and the waiting chests. Successful payments emit events, which the task listeners at
 * the end turn into task counts.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { HOUR_SECONDS } from "@/core/time/units";
import { piecesBetween } from "@/core/utils/piecesBetween";
import { clamp } from "@/engine/math";
import { OFFLINE_SWITCH, OfflineTask, RaidOp, RaidPush, RaidRequest, SWEEP_CHEST } from "@/pve/offline/protocol";
import {
  type Income,
  incomeGoods,
  MIN_OFFLINE_SECONDS,
  offlineSeconds,
  SWEEP_SECONDS,
  sweepOffer,
} from "@/pve/offline/rules";
import { outputFormulas } from "@/pve/world/rules";
import { conditionTest } from "../core/conditions";
import { charge, ensureAgreed, give } from "../core/goods/inventory";
import { freeSlots } from "../core/goods/stacks";
import { updateProfile } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { countTask } from "../guide/tasks/taskBook";
import { ensureMayEarn } from "../platform/indulge";
import { rollEquipment } from "../world/loot";
import { hourlyOutputOf } from "./hourlyOutputOf";

/** What a piece of equipment is sold for when the bag has no room for it. */
const GOLD_PER_SURPLUS_PIECE = 200;

/** The second from which income is counted, whether any was ever paid, and the chests that sweeps have left. */
const offline = playerRecord("offline", () => ({ since: 0, received: false, chests: 0 }));
/**
 * Free and paid sweeps both raise count; paid rises just for those that cost points. The offer is
 * computed from the two together.
 */
export const sweeps = dailyRecord("sweeps", () => ({ count: 0, paid: 0 }));

export const incomeReceived = serverEvent<[seconds: number]>();
export const swept = serverEvent<[]>();

/**
 * Time below the minimum counts as zero, but the start second stays where it is, so a short
 * absence still adds to the next one.
 */
function waitingSeconds(player: Player): number {
  const seconds = offlineSeconds(offline.of(player).since, player.second);
  return seconds < MIN_OFFLINE_SECONDS ? 0 : seconds;
}

/** What the seconds from a moment on bring. */
function incomeOf(player: Player, since: number, seconds: number): Income {
  const { exp, gold, zq, aura } = hourlyOutputOf(player);
  const { edlt, mdlt, adlt } = StaticData.BAGS_PER_HOUR;
  // All outputs are counted over the same span, from since to since + seconds, each at its own
  // hourly rate.
  const earned = (hourly: number) => piecesBetween(since, since + seconds, hourly, HOUR_SECONDS);
  return {
    gp: earned(exp),
    gold: earned(gold),
    faiCount: earned(zq),
    aura: earned(aura),
    eq: earned(outputFormulas.perHourOutputEquip()),
    edlt: earned(edlt),
    mdlt: earned(mdlt),
    adlt: earned(adlt),
  };
}

/**
 * The switch and the permission to earn are checked before anything is recorded or given. Both
 * receive and sweep rely on these checks, as neither makes them itself.
 */
function pay(player: Player, since: number, seconds: number): void {
  ensureOpen(player, OFFLINE_SWITCH);
  ensureMayEarn(player);
  offline.of(player).received = true;
  const { eq, gold = 0, ...others } = incomeOf(player, since, seconds);
  // Equipment that does not fit becomes gold. With 10 pieces earned and 4 free slots, 4 are kept
  // and the other 6 add 6 * 200 = 1200 gold. The clamp also keeps the number from going below zero
  // or above what was earned.
  const kept = clamp(freeSlots(player, BagType.Equipment), 0, eq);
  // The equipment count is passed as 0 because the kept pieces are rolled separately below;
  // passing it on would count them a second time.
  const goods = incomeGoods({ ...others, eq: 0, gold: gold + (eq - kept) * GOLD_PER_SURPLUS_PIECE });
  give(player, [...goods, ...rollEquipment(player, kept)], GoodsReason.Reward);
  // The push waits for the commit because sweep adds its chest after this method returns. Pushed
  // right here, the state would show the old number of chests.
  player.beforeCommit(pushState);
}

function pushState(player: Player): void {
  const { count, paid } = sweeps.of(player);
  const record = offline.of(player);
  // A start of 0 means that counting has not begun, so it begins now. This must come before the
  // income is computed, or the span would reach back to second 0.
  record.since ||= player.second;
  player.push(RaidPush.offline, {
    ...incomeOf(player, record.since, waitingSeconds(player)),
    r_t: record.since,
    mwc: paid,
    box: record.chests,
  });
  player.push(RaidPush.info, { count });
}

/**
 * The old start is saved before it is overwritten, since pay needs the beginning of the span that
 * is being paid. The waiting time is likewise read first; after the reset it would be zero.
 */
function receive(player: Player): void {
  const seconds = waitingSeconds(player);
  ensure(seconds > 0, "no income is waiting");
  const record = offline.of(player);
  const { since } = record;
  record.since = player.second;
  pay(player, since, seconds);
  incomeReceived.emit(player, seconds);
}

/**
 * The offer is taken from the counters before they rise, so the price is that of this sweep and
 * not of the next. The player's agreed price must match it, with 0 standing for a free sweep.
 */
function sweep(player: Player, agreedPrice: number): void {
  const today = sweeps.of(player);
  const { isFree, price, left } = found(sweepOffer(today.count, today.paid, conditionTest(player)), "no sweeps");
  ensure(left > 0, "no sweep is left");
  ensureAgreed(isFree ? 0 : price, agreedPrice);
  today.count++;
  if (!isFree) {
    today.paid++;
    charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  }
  // The span begins now and leaves the stored start untouched, so a sweep takes nothing from the
  // offline income that is still waiting.
  pay(player, player.second, SWEEP_SECONDS);
  offline.of(player).chests++;
  swept.emit(player);
}

function fetchChests(player: Player): void {
  const record = offline.of(player);
  ensure(record.chests > 0, "no chest is waiting");
  // All waiting chests open together, and the goods are computed before the number is reset. Three
  // chests with 2 of an item in each give 6.
  const goods = previewGoods(SWEEP_CHEST).map(({ tid, count }) => ({ tid, count: count * record.chests }));
  record.chests = 0;
  give(player, goods, GoodsReason.Reward);
  pushState(player);
}

export default defineServerFeature({
  onLogin: pushState,
  onNewDay: pushState,
  requests: [
    on(RaidRequest.offlineInfo, [RaidOp.Info], pushState),
    on(RaidRequest.offlineReward, [RaidOp.Receive], receive),
    on(RaidRequest.sweep, [arg.natural], sweep),
    on(RaidRequest.chests, [RaidOp.Chests], fetchChests),
    on(RaidRequest.subscribed, [], (player) => updateProfile(player, { wsp: 1 })),
  ],
  taskProgress: { [OfflineTask.EverReceived]: (player) => (offline.of(player).received ? 1 : 0) },
  listeners: [
    when(incomeReceived, (player) => countTask(player, OfflineTask.Receive)),
    when(swept, (player) => countTask(player, OfflineTask.Sweep)),
  ],
});
