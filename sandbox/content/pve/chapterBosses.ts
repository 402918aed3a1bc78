/*
 * Builds the boss rows for the chapters and for two arena fights, along with the banner prizes and
 * the bosses' words. chapterBoss puts a boss together from its look, its show, its strength and a
 * reward written as a goods list. The finished list feeds both the table and the words, while the
 * banner entries are worked out separately from the same chest and growth loot, so a change to
 * either source has to keep the two in step.
 */
import { type BossTemp, godForceAt } from "@/battle/room/rules";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { mainBossId } from "@/guide/task/rules";
import { finestLoot, growthLoot } from "../advance/growthLoot";
import { times } from "../art/svg";
import { GREAT_BOSSES } from "../battle/foes";
import { defineContent, rowsBy } from "../build/defineContent";
import { toGoods, toRow } from "../build/references";
import { SampleGoods } from "../core/goods/sampleGoods";
import { skillLoot } from "../cultivation/skillLoot";
import { soulLoot } from "../role/soul/soulLoot";
import { companionLoot } from "../shikigami/companionLoot";
import { landOf } from "../world/maps/lands";
import { ArenaMap } from "../world/maps/mapIds";
import { BossLooks, lookOfChapter } from "./bossLooks";
import { bossWords } from "./bossWords";

/** The chapters that have a boss and main tasks. */
export const CHAPTERS = 100;
/** The last chapter of each stretch gives the better chest. */
const CHAPTERS_PER_STRETCH = 5;

const chestOf = (chapter: number) =>
  chapter % CHAPTERS_PER_STRETCH === 0 ? SampleGoods.treasureChest : SampleGoods.travelChest;

/** The banner of a win shows the entry of the chapter just reached, so each entry is a prize of the previous boss. */
const chapterDrops = times(CHAPTERS + 1, (chapter) => {
  // Index 0 takes this path as well: 0 % 5 is 0, so it gets the better chest. In the other
  // chapters the finest loot is shown, or the plain chest when there is none.
  const chest = chestOf(chapter);
  return chest === SampleGoods.treasureChest
    ? { gid: chest, type: "s" }
    : { gid: finestLoot(chapter) ?? chest, type: "a" };
});

/**
 * Great bosses stand at multiples of `every`, not at steps counted from `from`. The empty object
 * adds nothing when chapterBoss spreads it, so other bosses have no scale fields at all.
 */
function greatness(chapter: number): Pick<BossTemp, "lifeScale" | "atkScale" | "godForce"> {
  const { from, every, lifeScale, atkScale } = GREAT_BOSSES;
  if (chapter < from || chapter % every !== 0) return {};
  return { lifeScale, atkScale, godForce: godForceAt(chapter) };
}

export function chapterBoss(chapter: number): BossTemp {
  // Gold grows evenly, from 1500 in chapter 1 to 51000 in chapter 100. The gp grows with the
  // square: 84 in chapter 1, and 60 + 24 * 19 ** 2 = 8724 in chapter 10.
  const reward = formatGoodsList([
    { tid: chestOf(chapter), count: 1 },
    { tid: Currency.gold, count: 1000 + 500 * chapter },
    { tid: Currency.gp, count: 60 + 24 * (2 * chapter - 1) ** 2 },
    ...growthLoot(chapter),
    ...soulLoot(chapter),
    ...companionLoot(chapter),
    ...skillLoot(chapter),
  ]);
  const show = landOf(chapter)?.emergence;
  // The fields after the look override those of the same name in it, and `show` does so even when
  // it is undefined.
  return { id: mainBossId(chapter), ...lookOfChapter(chapter), show, chapter, ...greatness(chapter), reward };
}

const arenaReward = formatGoodsList([{ tid: Currency.gold, count: 100 }]);
const bosses: BossTemp[] = [
  ...times(CHAPTERS, (index) => chapterBoss(index + 1)),
  { id: ArenaMap.Boss, ...BossLooks.tiger, chapter: 7, reward: arenaReward },
  { id: ArenaMap.Shared, ...BossLooks.bull, chapter: 7, lifeScale: 10, reward: arenaReward },
];

export default defineContent({
  tables: { bosstemp: rowsBy("id", bosses) },
  // Whoever comes in disguise must not give himself away.
  staticData: { CHAPTER_DROP: chapterDrops, ...bossWords(bosses.filter(({ disguised }) => !disguised)) },
  references: {
    // Names the rows of other tables that a boss points to: its skill and the goods in its reward.
    bosstemp: ({ skill, reward }) => [toRow("skilltemp", skill), ...toGoods(reward)],
  },
});
