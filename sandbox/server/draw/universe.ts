/*
 * Runs two lotteries that lead through steps, each step with grand prizes of its own. What a
 * player has reached is stored for good, while the draws used today sit in a daily record;
 * prizeInfo joins the two, and draw parts them again when it stores the result. A draw charges
 * first, passes one info through all its single draws, saves it, and only then pushes the new
 * state and awards the prizes.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  type World,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PER_MILLE } from "@/core/utils/shares";
import type { PrizeInfo } from "@/draw/shared/protocol";
import {
  LOTTERY_SWITCH,
  LotteryCost,
  LotteryKind,
  LotteryPush,
  LotteryRequest,
  sourceOf,
} from "@/draw/universe/protocol";
import {
  drawsLeftToday,
  grandPrizes,
  LAST_STEP,
  type LotteryTerms,
  lotteryTerms,
  MOST_AT_ONCE,
  ordinaryPrizes,
  stepOf,
} from "@/draw/universe/rules";
import { charge, giveConfigured } from "../core/goods/inventory";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { type Drawn, GRAND_LUCK } from "./shared/drawPrizes";
import { award, countDraws } from "./shared/draws";
import { refusable } from "./shared/refusable";

export const lotteries = playerRecord("lotteries", (): Partial<Record<LotteryKind, PrizeInfo>> => ({}));
const usedToday = dailyRecord("lotteryDraws", (): Partial<Record<LotteryKind, number>> => ({}));

/**
 * Fills in the starting state on first use. The result is a copy, so changes to it reach the
 * record only when draw writes them back.
 */
function prizeInfo(player: Player, kind: LotteryKind): PrizeInfo {
  const record = lotteries.of(player);
  record[kind] ??= { layer: 1, ar_items: [], minimum: lotteryTerms(kind).guarantee };
  return { ...record[kind], used: usedToday.of(player)[kind] ?? 0 };
}

const pushPrizes = (player: Player): void =>
  player.push(LotteryPush.prizes, {
    [LotteryKind.Universe]: prizeInfo(player, LotteryKind.Universe),
    [LotteryKind.GodSuit]: prizeInfo(player, LotteryKind.GodSuit),
  });

/** Draws once. Whoever wins the last grand prize of a step goes on to the next. */
export function drawInSteps(world: World, kind: LotteryKind, info: PrizeInfo, terms: LotteryTerms): Drawn {
  const step = stepOf(info);
  const won = info.ar_items ?? [];
  // Steps count from 1 but the list from 0. Prizes already won at this step are left out, so none
  // comes twice before the step is complete.
  const open = (grandPrizes(kind)[step - 1] ?? []).filter((tid) => !won.includes(tid));
  // With a guarantee of 3 and no luck, left becomes 2, then 1, then 0, and the third draw is
  // certain.
  const left = (info.minimum ?? terms.guarantee) - 1;
  const isCertain = left <= 0;
  // When the prize is due the chance is not rolled at all. Otherwise a chance of 5 wins on a roll
  // below 5 per mille.
  const grand = isCertain || world.random() * PER_MILLE < terms.chance ? world.pick(open) : undefined;
  if (!grand) {
    info.minimum = left;
    const prize = world.pick(ordinaryPrizes(kind, step).flatMap(previewGoods));
    if (!prize) throw new Error(`Lottery ${kind} has no prizes at step ${step}`);
    return { ...prize, luck: 0, isCertain: false };
  }
  // Judged before the list changes: with three grand prizes and two of them won, one is open, and
  // winning it completes the step.
  const isLast = open.length === 1;
  // The wait starts again after any grand prize, whether it came by luck or by guarantee.
  info.minimum = terms.guarantee;
  info.ar_items = isLast ? [] : [...won, grand];
  // On the last step the number stays, but the list has been emptied, so all its grand prizes can
  // be won again.
  if (isLast) info.layer = Math.min(step + 1, LAST_STEP);
  return { tid: grand, count: 1, luck: GRAND_LUCK, isCertain };
}

function draw(player: Player, count: number, kind: LotteryKind, cost: LotteryCost): void {
  ensureOpen(player, LOTTERY_SWITCH);
  const terms = lotteryTerms(kind);
  const info = prizeInfo(player, kind);
  ensure(count <= drawsLeftToday(kind, profileOf(player).vip, info), "no draws left today");
  if (cost === LotteryCost.Item) {
    charge(player, [{ tid: terms.itemId, count: terms.itemPrice * count }], GoodsReason.Use);
  } else {
    ensure(count === 1 || count === MOST_AT_ONCE, "one or ten for the currency");
    const price = count === 1 ? terms.costJade1 : terms.costJade10;
    charge(player, [{ tid: terms.JadeId, count: price }], GoodsReason.Use);
  }
  // The draws share one info, so a grand prize at the third of ten restarts the wait for the
  // fourth.
  const prizes = Array.from({ length: count }, () => drawInSteps(player.world, kind, info, terms));
  // The day's count is split off here, lest yesterday's number be kept in the lasting record.
  const { used = 0, ...stored } = info;
  lotteries.of(player)[kind] = stored;
  usedToday.of(player)[kind] = used + count;
  // Must follow both writes, because the push reads the records and not info.
  pushPrizes(player);
  countDraws(player, sourceOf(kind), count);
  award(player, sourceOf(kind), prizes);
}

/**
 * Admits whole counts from 1 to MOST_AT_ONCE, so draw need not check for zero or for too many.
 */
const upToTen = arg.oneOf(Array.from({ length: MOST_AT_ONCE }, (_, index) => index + 1));

export default defineServerFeature({
  requests: [
    on(
      LotteryRequest.draw,
      [upToTen, arg.oneOf(Object.values(LotteryKind)), arg.oneOf(Object.values(LotteryCost))],
      (player, count, kind, cost) => refusable(sourceOf(kind), () => draw(player, count, kind, cost)),
    ),
  ],
  onLogin: pushPrizes,
  onNewDay: pushPrizes,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_LOTTERY_GOODS"),
});
