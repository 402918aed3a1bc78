import { DAY, defineServerFeature, type Player, playerRecord, SECOND, startOfDay, when } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { RoadGoods } from "@/fairy/road/protocol";
import { PassType } from "@/shop/passes/rules";
import { bossFightEnded } from "../../battle/bossRoom/fight";
import { goodsGained } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { rebirth } from "../../core/rebirth";
import { realm } from "../../guide/achievements";
import { materialsRefined } from "../../items/refining";
import { countForPass } from "./passBook";

/** The pass of power is for newcomers. */
const POWER_DAYS = 14;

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
    [PassType.Power]: {
      value: powerOf,
      endSecond: ({ account }) => (startOfDay(account.createdAt) + POWER_DAYS * DAY) / SECOND,
    },
  },
  listeners: [
    when(goodsGained, (player, goods) => {
      const coins = sumOf(goods, ({ tid, count }) => (tid === RoadGoods.coin ? count : 0));
      if (coins > 0) countForPass(player, PassType.Honour, coins);
    }),
    when(bossFightEnded, (player, _sceneType, { won }) => {
      if (won) countForPass(player, PassType.Boss, 1);
    }),
    when(materialsRefined, (player, materials) => countForPass(player, PassType.Refining, materials.length)),
  ],
  onNewDay(player) {
    logins.of(player).days++;
  },
});
