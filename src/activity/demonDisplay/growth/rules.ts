import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { Param, SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type DemonGrowth, GrowthOp, type MonkeyState } from "../protocol";

declare module "@/core/config/rows" {
  interface UpgradeTemp {
    /** Its skill in a game of its own. For the monkeys and their magic, that of a star is this id plus the star. */
    miniskillid?: Param;
  }
}

/** The master types of the upgrade table. */
export const DemonTrack = { Monkeys: 33001, Magic: 33002 } as const;

export const TOP_STARS = 5;
const GRADES_PER_STAR = 50;
/** A star adds this share of what the grades give. */
const STAR_SHARE = 0.2;
const GRADES_PER_PRICE = 10;
const STAR_PRICE = { points: 30, food: 20 };

/** What one tap of a growth button does, and takes. */
export interface GrowthStep {
  op: GrowthOp;
  cost: GoodsAmount[];
}

export const monkeyRow = (sonType: number): UpgradeTemp | undefined => rowOf(DemonTrack.Monkeys, sonType);
export const magicRow = (sonType: number): UpgradeTemp | undefined => rowOf(DemonTrack.Magic, sonType);
export const monkeyRows = (): UpgradeTemp[] => rowsOf(DemonTrack.Monkeys);
export const magicRows = (): UpgradeTemp[] => rowsOf(DemonTrack.Magic);

/** What monkeys eat. */
export const foodOf = ({ cost2 }: UpgradeTemp): number => numbersOf(cost2)[0] ?? 0;

const starCap = ({ maxgrade }: UpgradeTemp, grade: number): number =>
  Math.min(TOP_STARS, Math.floor(Math.min(grade, maxgrade) / GRADES_PER_STAR));

/** The next step of a monkey: a star as soon as one is due, else a grade. Nothing once it can rise no further. */
export function monkeyStep(row: UpgradeTemp, state: MonkeyState | undefined): GrowthStep | undefined {
  if (!state) return { op: GrowthOp.Activate, cost: [costOf(row)] };
  const { grade, star } = state;
  const food = (count: number): GoodsAmount => ({ tid: foodOf(row), count });
  if (star < starCap(row, grade)) {
    const points = { tid: Currency.point, count: STAR_PRICE.points * (star + 1) };
    return { op: GrowthOp.Star, cost: [food(STAR_PRICE.food * (star + 1)), points] };
  }
  if (grade >= row.maxgrade) return undefined;
  return { op: GrowthOp.Grade, cost: [food(1 + Math.floor(grade / GRADES_PER_PRICE))] };
}

/** The next step of a magical power, which is paid with scrolls of its own. */
export function magicStep(row: UpgradeTemp, star: number | undefined): GrowthStep | undefined {
  if (star === undefined) return { op: GrowthOp.ActivateMagic, cost: [costOf(row)] };
  const { tid, count } = costOf(row);
  return star < TOP_STARS ? { op: GrowthOp.StarMagic, cost: [{ tid, count: count * (star + 1) }] } : undefined;
}

const scaled = ({ attrid }: UpgradeTemp, rate: number): MaybeAttrs =>
  attrid === undefined ? undefined : AttributeUtil.getAttrTempByAttrId(attrid + 1, rate);

export const monkeyAttrs = (row: UpgradeTemp, { grade, star }: MonkeyState): MaybeAttrs =>
  scaled(row, grade * (1 + STAR_SHARE * star));

export const magicAttrs = (row: UpgradeTemp, star: number): MaybeAttrs => scaled(row, 1 + star);

/** What all of it gives the player. */
export const growthAttrs = ({ monkeys, magic }: DemonGrowth): MaybeAttrs[] => [
  ...monkeyRows().flatMap((row) => {
    const state = monkeys[row.sonType];
    return state ? monkeyAttrs(row, state) : [];
  }),
  ...magicRows().flatMap((row) => {
    const star = magic[row.sonType];
    return star === undefined ? [] : magicAttrs(row, star);
  }),
];

/** Without a star, the first one's skill. */
export const miniSkill = ({ miniskillid = 0 }: UpgradeTemp, star: number): SkillTemp | undefined =>
  TemplateManager.getSkillTempById(Number(miniskillid) + Math.max(1, star));
