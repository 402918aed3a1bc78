/*
 * Sets out which skill and legend weapon goods drop, from which chapter, and in what number. One
 * list of supplies feeds three uses: skillLoot turns it into what a boss leaves, suppliedOnRoad
 * into the rows of droptemp, and the veteran stock into a config value. A change to a row of the
 * list therefore reaches all three at once.
 */
import { SkillTrack } from "@/battle/skills/protocol";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList, type GoodsAmount } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { type Supply, suppliedByBoss, suppliedOnRoad } from "../advance/shared/supplies";
import { defineContent, rowsBy } from "../build/defineContent";

/** The chapters at which the pages of the skills, and the legend weapon, open. */
export const SkillChapter = { Books: 14, Stars: 16, Shentong: 19, Secrets: 40, Weapon: 52 } as const;
const FIRST_DROP_ID = 31200;
/**
 * Multiplied by the chapter number, so the boss of chapter 13 leaves 780 and that of chapter 20
 * leaves 1200.
 */
const FAIRYISM_PER_CHAPTER = 60;

/**
 * Expands one track into its goods, with son types counted from 1, as the skill pages number the
 * goods for their stars.
 */
const items = (masType: number, count: number) => sequence(count, 1).map((sonType) => itemOf(masType, sonType));

const { Books, Stars, Shentong, Secrets, Weapon } = SkillChapter;
const SUPPLIES: Supply[] = [
  { fromChapter: Stars, goods: items(SkillTrack.BookStar, 8), chance: 4, perBoss: 2 },
  { fromChapter: Stars, goods: [itemOf(SkillTrack.BookStudy)], chance: 6, perBoss: 3 },
  { fromChapter: Books, goods: [itemOf(SkillTrack.BigGrade)], chance: 20, perBoss: 10 },
  { fromChapter: Books, goods: items(SkillTrack.BigStar, 4), chance: 3, perBoss: 2 },
  { fromChapter: Stars, goods: [itemOf(SkillTrack.BigPill)], chance: 3, perBoss: 1 },
  { fromChapter: Shentong, goods: items(SkillTrack.ShentongStar, 4), chance: 3, perBoss: 1 },
  { fromChapter: Shentong, goods: [itemOf(SkillTrack.Shentong)], chance: 10, perBoss: 6 },
  { fromChapter: Shentong, goods: [itemOf(SkillTrack.ShentongStudy)], chance: 4, perBoss: 2 },
  { fromChapter: Secrets, goods: items(SkillTrack.Secret, 8), chance: 3, perBoss: 2 },
  { fromChapter: Weapon, goods: [itemOf(LegendTrack.Weapon)], chance: 10, perBoss: 10 },
  { fromChapter: Weapon, goods: items(LegendTrack.Grade, 3), chance: 10, perBoss: 4 },
  { fromChapter: Weapon, goods: [itemOf(LegendTrack.Step)], chance: 4, perBoss: 2 },
  { fromChapter: Weapon, goods: items(LegendTrack.Soul, 4), chance: 2, perBoss: 1 },
];

/** What the boss of a chapter leaves for the skills and the legend weapon. */
export function skillLoot(chapter: number): GoodsAmount[] {
  // From the boss before, so that the guide to the books finds some.
  const fairyism = chapter >= Books - 1 ? [{ tid: Currency.fairyism, count: FAIRYISM_PER_CHAPTER * chapter }] : [];
  return [...fairyism, ...suppliedByBoss(SUPPLIES, chapter)];
}

const VETERAN_STOCK = 60;
/**
 * Chapters play no part here: each good gets 60, even those of chapter 52. The lists are flattened
 * without merging, so a good named in two rows would be listed twice.
 */
const veteranGoods = SUPPLIES.flatMap(({ goods }) => goods.map((tid) => ({ tid, count: VETERAN_STOCK })));

export default defineContent({
  tables: { droptemp: rowsBy("id", suppliedOnRoad(SUPPLIES, FIRST_DROP_ID)) },
  config: { VETERAN_SKILL_GOODS: formatGoodsList(veteranGoods) },
});
