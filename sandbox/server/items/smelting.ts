/*
 * Turns whole stacks of equipment into goods. Each request checks and removes the stacks, then
 * pays their merged yield with the player's bonus, plus essence up to a daily limit. The event
 * that follows raises the lifetime count, which also serves as a condition elsewhere, and tells
 * the client and the task book. Apart from that, passing the novice chapters sets a flag in the
 * profile.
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
import * as v from "valibot";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { BagType } from "@/core/goods/BagType";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { sumOf } from "@/core/utils/lists";
import { piecesBetween } from "@/core/utils/piecesBetween";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import { ItemTask } from "@/items/bag/ItemTask";
import {
  FINE_QUALITY,
  isSmeltable,
  SMELT_BONUS_PRIVILEGE,
  SMELT_LIMIT_PRIVILEGE,
  SMELT_PACK,
  SMELTED_CONDITION,
  SmeltGoods,
  smeltYield,
} from "@/items/bag/rules";
import { conditionTest, meets } from "../core/conditions";
import { chargeStack, give, templateOf } from "../core/goods/inventory";
import { findStack } from "../core/goods/stacks";
import { chapterChanged, profileOf, updateProfile } from "../core/player/profile";
import { countTask } from "../guide/tasks/taskBook";
import { campRate } from "../shop/campRates";

/** From here on fine pieces are common enough to be offered for smelting. */
const LAST_NOVICE_CHAPTER = 10;
const VETERAN_STOCK = 5000;

/**
 * Essence granted so far today. The lifetime totals are kept in a record of their own, so that a
 * new day leaves them alone.
 */
const today = dailyRecord("smelting", () => ({ essence: 0 }));
const smelted = playerRecord("smelted", () => ({
  pieces: 0,
  /** By goods, what they have yielded without any bonus. */
  yielded: {} as Record<number, number>,
}));

/** Also for pieces that are decomposed, being too good for the furnace: in time a bag holds no others. */
export const equipmentSmelted = serverEvent<[count: number]>();

function smelt(player: Player, entries: Record<string, number>[]): void {
  // Each entry maps stack ids to counts. The ids arrive as text keys, hence the conversion before
  // the lookup.
  const pieces = entries.flatMap(Object.entries).map(([id, count]) => {
    const stack = found(findStack(player, BagType.Equipment, Number(id)), "no such piece");
    const template = templateOf(stack.tid);
    // The count has to match the stack exactly: asking for 1 of a stack of 2 is refused, as is
    // asking for 3.
    ensure(isSmeltable(template) && count === stack.count, "it cannot be smelted");
    chargeStack(player, stack, count, GoodsReason.Smelt);
    return template;
  });
  ensure(pieces.length > 0, "nothing to smelt");

  // One essence is wanted for each stack of at least fine quality; the daily limit may cut that
  // down, even to zero.
  const essence = drawEssence(player, pieces.filter(({ qua }) => qua >= FINE_QUALITY).length);
  give(
    player,
    [...withBonus(player, mergeGoods(pieces.flatMap(smeltYield))), { tid: SmeltGoods.essence, count: essence }],
    GoodsReason.Smelt,
  );
  equipmentSmelted.emit(player, pieces.length);
}

/** A bonus on what a single piece yields is less than a coin, which comes with one of the next. */
function withBonus(player: Player, goods: GoodsAmount[]): GoodsAmount[] {
  const rows = PrivilegeTempCate.instance.getMasTypeTempByMas(SMELT_BONUS_PRIVILEGE) ?? [];
  const reached = rows.filter((row) => meets(player, row));
  // The rate is a share of PER_MILLE: a reached row with a p1 of 50 and no camp rate gives
  // PER_MILLE + 50, a bonus of five percent. Rows add up and do not multiply.
  const rate = PER_MILLE + sumOf(reached, ({ p1 = 0 }) => Number(p1)) + campRate(player, SMELT_PACK);
  const { yielded } = smelted.of(player);
  return goods.map(({ tid, count }) => {
    const before = yielded[tid] ?? 0;
    // The running total holds the yield before any bonus. With 30 so far and 5 more, the stretch
    // from 30 to 35 is converted at the rate and 35 is stored. Storing the amount paid out instead
    // would count the bonus again next time.
    yielded[tid] = before + count;
    return { tid, count: piecesBetween(before, before + count, rate, PER_MILLE) };
  });
}

/** As much of it as today's limit still allows. */
function drawEssence(player: Player, wanted: number): number {
  const limit = PrivilegeTempCate.instance.getTotalRewardByMas(SMELT_LIMIT_PRIVILEGE, conditionTest(player));
  const record = today.of(player);
  // With a limit of 10 and 8 already granted, a wish for 5 yields 2.
  const granted = clamp(wanted, 0, limit - record.essence);
  record.essence += granted;
  return granted;
}

function countPieces(player: Player, count: number): void {
  // Raised before the push, since sendCounts reads the same record.
  smelted.of(player).pieces += count;
  sendCounts(player);
  countTask(player, ItemTask.Smelt, count);
}

/**
 * Runs at login and on a new day too, so that the client also sees the daily figure when it starts
 * again from zero.
 */
function sendCounts(player: Player): void {
  player.push(PlayerPush.popInfo, { rglimit: today.of(player).essence, smelted: smelted.of(player).pieces });
}

function endNoviceProtection(player: Player): void {
  // Written only while the flag is unset, so later chapters cause no further profile update.
  if (!profileOf(player).task_100230) updateProfile(player, { task_100230: 1 });
}

export default defineServerFeature({
  requests: [
    on(
      GoodsRequest.smelt,
      [null, null, null, arg.list(v.record(v.string(), arg.count))],
      (player, _a, _b, _c, entries) => smelt(player, entries),
    ),
  ],
  listeners: [
    when(equipmentSmelted, countPieces),
    when(chapterChanged, (player, chapter) => {
      // Chapter 10 itself does not pass; 11 is the first that does.
      if (chapter > LAST_NOVICE_CHAPTER) endNoviceProtection(player);
    }),
  ],
  conditions: { [SMELTED_CONDITION]: (player) => smelted.of(player).pieces },
  onLogin: sendCounts,
  onNewDay: sendCounts,
  seedVeteran(player) {
    // The stock below includes essence, given directly and not through drawEssence, so it uses up
    // nothing of the daily limit.
    endNoviceProtection(player);
    give(
      player,
      Object.values(SmeltGoods).map((tid) => ({ tid, count: VETERAN_STOCK })),
      GoodsReason.Quiet,
    );
  },
});
