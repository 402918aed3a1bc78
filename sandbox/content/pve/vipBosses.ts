/*
 * Builds twelve bosses in four turns, each turn open to a higher paid grade, with the label, the
 * opening hours and the texts of their page. The grade is what admits a player to a camp; the
 * chapter only sets the boss's measure and the prize.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { BossJump, BossSwitch } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { bossCamps, bossPrize } from "./bossCamps";
import { rewardTitles, VICTORY } from "./rewardTitles";

const FIRST_MAP = 32200;
/** The grade that a turn asks for, the grade that may sweep it, the chapter whose boss it matches, and its bosses. */
const TURNS = [
  { grade: 1, sweeps: 3, chapter: 20, bosses: [B.toad, B.viper, B.carp] },
  { grade: 3, sweeps: 5, chapter: 30, bosses: [B.lantern, B.ape, B.hare] },
  { grade: 5, sweeps: 7, chapter: 40, bosses: [B.cauldron, B.monkey, B.toadQueen] },
  { grade: 8, sweeps: 10, chapter: 52, bosses: [B.pine, B.leviathan, B.torchDragon] },
];

/**
 * Numbers run from 32200 to 32211, three to a turn, so every turn needs equally many bosses.
 * Within a turn each boss stands two chapters above the last, but the prize keeps to the turn's
 * own chapter. The last boss of the fourth turn has map 32200 + 3 * 3 + 2 = 32211 and chapter 56,
 * while its prize is reckoned from chapter 52 with 80 points.
 */
const camps = bossCamps(
  TURNS.flatMap(({ grade, sweeps, chapter, bosses }, turn) =>
    bosses.map((boss, index) => ({
      mapid: FIRST_MAP + turn * bosses.length + index,
      type: CampType.VipBoss,
      turn: turn + 1,
      bosses: [boss],
      chapter: chapter + 2 * index,
      con: ConditionType.SuperVip,
      conval: grade,
      sp4: sweeps,
      tiers: [bossPrize(chapter, 2, { tid: SampleGoods.treasureChest, count: 1 }, points(20 * (turn + 1)))],
    })),
  ),
);
const functions = defineFunctions([{ id: BossSwitch.Vip, name: "贵族首领", opens: atChapter(27) }]);

/**
 * The label joins a condition for each turn, in the order of TURNS. The hours are seconds of the
 * day, from ten in the morning to ten at night.
 */
export default defineContent(camps, functions, {
  config: {
    VIP_BOSS_LABEL: TURNS.map(({ grade }) => `${ConditionType.SuperVip},${grade}`).join("|"),
    VIP_BOSS_OPEN: inOrder({ fromSecond: 36_000, toSecond: 79_200 }),
  },
  // Their grades are bought, so that they go with paying.
  staticData: { CHARGE_JUMPS: { [BossJump.Vip]: true } },
  texts: {
    ...rewardTitles([CampType.VipBoss], VICTORY),
    vip_boss_tab: "贵族首领",
    campaign87: "每日{}点至{}点开放",
    campaign134: "VIP{}可直接碾压已击败的首领",
  },
});
