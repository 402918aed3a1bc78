/*
 * Says what each pass measures and, for the power passes, when it ends. A pass with a `value` is
 * read live from the player's record; one with an empty measure relies on the listeners below,
 * which add to its count through `countForPass`. The empty measure is still needed, because a pass
 * without one does not run.
 */
import { DAY, defineServerFeature, type Player, playerRecord, SECOND, startOfDay, when } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { RoadGoods } from "@/fairy/road/protocol";
import { activenessOf } from "@/guide/daily/rules";
import { TaskType } from "@/guide/task/protocol";
import { GUILD_COIN } from "@/guild/model/rules";
import { PassType } from "@/shop/passes/rules";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { goodsGained, jadeSpent } from "../../core/goods/inventory";
import { bestPowerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { rebirth } from "../../core/rebirth";
import { drawn } from "../../draw/shared/draws";
import { realm } from "../../guide/achievements";
import { taskClaimed } from "../../guide/tasks/taskBook";
import { materialsRefined } from "../../items/refining";
import { countForPass } from "./passBook";

/** The first pass of power is for newcomers, the second for the weeks after. */
const POWER_DAYS = { [PassType.Power]: 14, [PassType.Power2]: 56 };

/**
 * Whole days are counted from the start of the day the account was made. With 14 days, an account
 * made at 15:00 on day 1 ends at the start of day 15, having had slightly less than 14 full days.
 * The result is in seconds, to compare with `player.second`.
 */
const endAfter =
  (days: number) =>
  ({ account }: Player): number =>
    (startOfDay(account.createdAt) + days * DAY) / SECOND;

/**
 * The same goods may stand in the list more than once: counts of 2 and 3 for the wanted id give 5.
 */
const countOf = (goods: readonly GoodsAmount[], wanted: number): number =>
  sumOf(goods, ({ tid, count }) => (tid === wanted ? count : 0));

/** The passes that count what the player gains of some goods. */
const GAINED = { [PassType.Honour]: RoadGoods.coin, [PassType.Guild]: GUILD_COIN };

/**
 * Starts at 1 so that the first day counts as a login day.
 */
const logins = playerRecord("loginDays", () => ({ days: 1 }));
/**
 * Passes that share a measure differ in their goals, not in what is read.
 */
const chapter = { value: (player: Player) => profileOf(player).chapter };
const realmGrade = { value: (player: Player) => realm.of(player).grade };

export default defineServerFeature({
  passes: {
    [PassType.Boss]: {},
    [PassType.Refining]: {},
    [PassType.Honour]: {},
    [PassType.Login]: { value: (player) => logins.of(player).days },
    [PassType.Chapter]: chapter,
    [PassType.Chapter2]: chapter,
    [PassType.Chapter3]: chapter,
    [PassType.TurnUp]: realmGrade,
    [PassType.TurnUp2]: realmGrade,
    [PassType.Rebirth]: { value: (player) => rebirth.of(player).grade },
    [PassType.Draws]: {},
    [PassType.Activeness]: {},
    [PassType.Guild]: {},
    [PassType.Jade]: {},
    ...Object.fromEntries(
      Object.entries(POWER_DAYS).map(([type, days]) => [type, { value: bestPowerOf, endSecond: endAfter(days) }]),
    ),
  },
  listeners: [
    when(goodsGained, (player, goods) => {
      // Object keys come back as strings, hence `Number(type)` below.
      for (const [type, tid] of Object.entries(GAINED)) {
        const gained = countOf(goods, tid);
        // Without a gain the pass is left alone, so unrelated goods neither create its state nor
        // schedule a push.
        if (gained > 0) countForPass(player, Number(type), gained);
      }
    }),
    when(jadeSpent, (player, jade) => countForPass(player, PassType.Jade, jade)),
    when(taskClaimed, (player, task) => {
      // Other kinds of tasks earn nothing here.
      if (task.tt === TaskType.Day) countForPass(player, PassType.Activeness, activenessOf(task));
    }),
    when(bossesBeaten, (player, count) => countForPass(player, PassType.Boss, count)),
    when(drawn, (player, _type, prizes) => countForPass(player, PassType.Draws, prizes.length)),
    when(materialsRefined, (player, materials) => countForPass(player, PassType.Refining, materials.length)),
  ],
  onNewDay(player) {
    // Changes the stored record in place; the login pass reads the same number.
    logins.of(player).days++;
  },
});
