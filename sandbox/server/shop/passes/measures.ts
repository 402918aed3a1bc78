import { DAY, defineServerFeature, type Player, playerRecord, SECOND, startOfDay, when } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { RoadGoods } from "@/fairy/road/protocol";
import { PassType } from "@/shop/passes/rules";
import { bossFightEnded } from "../../battle/bossRoom/fight";
import { goodsGained } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { rebirth } from "../../core/rebirth";
import { drawn } from "../../draw/shared/draws";
import { realm } from "../../guide/achievements";
import { materialsRefined } from "../../items/refining";
import { countForPass } from "./passBook";

/** The first pass of power is for newcomers, the second for the weeks after. */
const POWER_DAYS = { [PassType.Power]: 14, [PassType.Power2]: 56 };

const endAfter =
  (days: number) =>
  ({ account }: Player): number =>
    (startOfDay(account.createdAt) + days * DAY) / SECOND;

const logins = playerRecord("loginDays", () => ({ days: 1 }));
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
    ...Object.fromEntries(
      Object.entries(POWER_DAYS).map(([type, days]) => [type, { value: powerOf, endSecond: endAfter(days) }]),
    ),
  },
  listeners: [
    when(goodsGained, (player, goods) => {
      const coins = sumOf(goods, ({ tid, count }) => (tid === RoadGoods.coin ? count : 0));
      if (coins > 0) countForPass(player, PassType.Honour, coins);
    }),
    when(bossFightEnded, (player, _sceneType, { won }) => {
      if (won) countForPass(player, PassType.Boss, 1);
    }),
    when(drawn, (player, _type, prizes) => countForPass(player, PassType.Draws, prizes.length)),
    when(materialsRefined, (player, materials) => countForPass(player, PassType.Refining, materials.length)),
  ],
  onNewDay(player) {
    logins.of(player).days++;
  },
});
