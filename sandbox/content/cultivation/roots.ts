/*
 * Lays out the five spiritual roots, their star and growth tracks, and the attributes they give.
 * ROOTS is the source for everything here: one pass over it makes the upgrade rows, another the
 * attribute records. Both passes compute the record ids from the position of a root in the list,
 * so they have to change together. Star conditions come from the rebirth curve, either as a grade
 * or as the matching chapter.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import type { AttributeTemp, UpgradeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { TurnupGoods, TurnupSwitch, TurnupTrack } from "@/cultivation/turnup/protocol";
import { LAST_STEP } from "@/cultivation/turnup/rules/roots";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { upgradeTrack } from "../core/upgradeTrack";
import { chapterTowards, firstGradeOf } from "./rebirthCurve";

const OPENS_AT = 35;
const TOP_STAR = 10;
const MILESTONES = "1,3,5,8,10";
const FIRST_RECORD = 31_202_000;
/**
 * Ten stars and one growth record use 11 of these 100 ids, so TOP_STAR can grow without reaching
 * the next root.
 */
const RECORDS_PER_ROOT = 100;

interface Root {
  name: string;
  qua: number;
  /** What each unit of growth gives, and each star beside it. */
  growth: AttributeTemp;
  star: AttributeTemp;
  /** How many stages later than the others its stars open. */
  delay?: number;
  /** What its stars wait for, if not for a rebirth: the chapter that such a rebirth takes. */
  byRoad?: boolean;
}

/**
 * The position of a root gives its sonType and its record ids. Inserting or reordering roots would
 * renumber the ones behind, so new ones belong at the end.
 */
export const ROOTS: readonly Root[] = [
  { name: "金灵根", qua: 5, growth: { atk: 12 }, star: { atk: 150 } },
  { name: "木灵根", qua: 5, growth: { hp: 240 }, star: { hp: 3000 } },
  { name: "水灵根", qua: 5, growth: { def: 12 }, star: { def: 150 } },
  { name: "火灵根", qua: 6, growth: { atk: 8, hp: 80 }, star: { atk: 200 }, delay: 1, byRoad: true },
  { name: "土灵根", qua: 6, growth: { def: 8, hp: 80 }, star: { hp: 4000 }, delay: 1 },
];

/**
 * describe looks up each attribute here, so a star with a new kind of attribute needs its word
 * added.
 */
const WORDS: Record<string, string> = { atk: "攻击", def: "防御", hp: "生命" };
const describe = (values: AttributeTemp) =>
  Object.entries(values)
    .map(([key, value]) => `${WORDS[key]}+${value}`)
    .join(" ");
const scaled = (values: AttributeTemp, factor: number): AttributeTemp =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, Number(value) * factor]));

/**
 * For the fire root, star 1 with a delay of 1 means stage 2, whose first grade is 4. By road this
 * becomes chapter 21 + 2 * 3 = 27; the earth root waits for rebirth grade 4 itself.
 */
function conditionOf(rebirth: number, byRoad = false): string {
  return (byRoad ? [ConditionType.Chapter, chapterTowards(rebirth)] : [ConditionType.Rebirth, rebirth]).join();
}

const rows = ROOTS.flatMap(({ name, qua, delay = 0, byRoad }, index): UpgradeTemp[] => {
  const sonType = index + 1;
  const attrid = FIRST_RECORD + RECORDS_PER_ROOT * sonType;
  const stars = upgradeTrack({ masType: TurnupTrack.RootStar, sonType, maxgrade: TOP_STAR }, (star) => ({
    name,
    qua,
    cost: String(TurnupGoods.breakPill),
    attrid,
    p5: MILESTONES,
    p6: conditionOf(firstGradeOf(star + delay), byRoad),
  }));
  // Only the first row of the growth track is kept. Its attrid is 10 above that of the stars, just
  // as the growth record stands 10 behind the record of star 1.
  const [growth] = upgradeTrack(
    { masType: TurnupTrack.RootGrade, sonType, maxgrade: 1 + TOP_STAR * LAST_STEP },
    () => ({ name, cost: String(Currency.lingqi), attrid: attrid + TOP_STAR }),
  );
  return growth ? [...stars, growth] : stars;
});

const records = ROOTS.flatMap(({ growth, star }, index) => {
  const first = FIRST_RECORD + RECORDS_PER_ROOT * (index + 1);
  // A star's record holds the total for that star, not the increase over the one before: star 3 of
  // the metal root has 3 * 150 = 450 atk and the text 攻击+450.
  const stars = times(TOP_STAR, (step) => {
    const values = scaled(star, step + 1);
    return [first + step + 1, { ...attributeRecord(values), desc: describe(values) }];
  });
  // Growth is stored once, as the gain of a single unit, right after the last star.
  return [...stars, [first + TOP_STAR + 1, attributeRecord(growth)]];
});

const functions = defineFunctions([{ id: TurnupSwitch.Roots, name: "灵根", opens: atChapter(OPENS_AT) }]);

export default defineContent(functions, {
  tables: { upgradetemp: rowsBy("tid", rows), attrtemp: Object.fromEntries(records) },
});
