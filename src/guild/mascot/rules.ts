import type { ActivityData, ActivityTemplate, TierDefinition } from "@/activity/model/protocol";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { MascotOp } from "./protocol";

/** The entry group of the mascot's pages. */
export const MASCOT_GROUP = 33;

export const MASCOT_FOOD = 300_131_951;
export const MASCOT_PEARL = 300_131_952;

/** How far a guild's mascot has grown: its stage, its grade, and the experience within that. All begin at 0. */
export interface MascotGrowth {
  step: number;
  grade: number;
  exp: number;
}

/** Activities about the mascot tell its growth in these fields. */
export const growthIn = ({ p1: step, p2: grade, p3: exp }: Pick<ActivityData, "p1" | "p2" | "p3">): MascotGrowth => ({
  step,
  grade,
  exp,
});

const EXPERIENCE = { first: 100, perGrade: 20 };
const LIFE = { first: 2000, perGrade: 160, perStep: 1200 };
const ATTACK_SHARE = 0.24;

export interface MascotStrength {
  hp: number;
  atk: number;
}

export function mascotStrength({ grade, step }: Pick<MascotGrowth, "grade" | "step">): MascotStrength {
  const hp = LIFE.first + LIFE.perGrade * grade + LIFE.perStep * step;
  return { hp, atk: Math.round(ATTACK_SHARE * hp) };
}

/** The experience that fills a grade. */
export const mascotNeed = (grade: number): number => EXPERIENCE.first + EXPERIENCE.perGrade * grade;

const lastGradeOf = ({ conditionList: [condition] }: Pick<TierDefinition, "conditionList">): number =>
  condition?.value ?? 0;

/** The tier of the stage to which a grade belongs. */
export const stageOfGrade = <Tier extends Pick<TierDefinition, "conditionList">>(
  stages: readonly Tier[],
  grade: number,
): Tier | undefined => stages.find((stage) => grade <= lastGradeOf(stage));

/** What the mascot needs next, and its price. Nothing once it has outgrown the top grade, the activity's `p1`. */
export function mascotNext(
  { p1: top = 0, p2: food = 0, bagList }: Pick<ActivityTemplate, "p1" | "p2" | "bagList">,
  { grade, exp }: MascotGrowth,
): { op: MascotOp; cost: GoodsAmount } | undefined {
  if (grade > top) return undefined;
  const stage = stageOfGrade(bagList, grade);
  const [price] = parseGoodsList(stage?.conditionList[0]?.p7);
  if (stage && price && grade === lastGradeOf(stage) && exp >= mascotNeed(grade)) {
    return { op: MascotOp.StepUp, cost: price };
  }
  return { op: MascotOp.Feed, cost: { tid: food, count: 1 } };
}

/** Feeding fills grade after grade, but stops at the end of a stage. */
export function fedWith(stages: readonly TierDefinition[], growth: MascotGrowth, experience: number): MascotGrowth {
  let { grade } = growth;
  let exp = growth.exp + experience;
  const stage = stageOfGrade(stages, grade);
  const last = stage ? lastGradeOf(stage) : grade;
  while (grade < last && exp >= mascotNeed(grade)) exp -= mascotNeed(grade++);
  return { ...growth, grade, exp: grade === last ? Math.min(exp, mascotNeed(grade)) : exp };
}

export const steppedUp = ({ step, grade }: MascotGrowth): MascotGrowth => ({
  step: step + 1,
  grade: grade + 1,
  exp: 0,
});

const LOOKS = 3;
const STEPS_PER_LOOK = 2;

/** Its model, which changes as it passes from stage to stage. */
export const mascotModel = (step: number): string =>
  `guild_mascot_${Math.min(LOOKS, 1 + Math.floor(step / STEPS_PER_LOOK))}`;

/** What a pack's request asks for. */
export const MascotPackOp = { Jade: 1, Pay: 2, Take: 3 } as const;

/** The `value` of a pack that is sold for money. Others cost jade. */
export const FOR_MONEY = 2;

/** The preview key of what a battle brings. */
export const mascotSpoils = (isWon: boolean): string => `mascot_${isWon ? "win" : "loss"}`;
