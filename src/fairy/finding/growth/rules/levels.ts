import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { FairyTrack } from "../../protocol";
import type { FairyGrowthRecord, MicroCosmRecord } from "../protocol";
import { BIG_COSM } from "../protocol";

type Levels = Readonly<Record<number, number>>;

/** What the levels of one kind of thing give, by son type. Each level has a record of its own. */
export const levelsAttrs = (track: number, levels: Levels = {}): MaybeAttrs[] =>
  Object.entries(levels).map(([sonType, level]) => levelAttrs(rowOf(track, Number(sonType)), level));

export const rayAttrs = ({ grades }: FairyGrowthRecord): MaybeAttrs[] => levelsAttrs(FairyTrack.FiveRays, grades);
export const ruleAttrs = ({ grades }: FairyGrowthRecord): MaybeAttrs[] => levelsAttrs(FairyTrack.GodRules, grades);

export const wareAttrs = ({ grades, steps }: FairyGrowthRecord): MaybeAttrs[] => [
  ...levelsAttrs(FairyTrack.GodWares, grades),
  ...levelsAttrs(FairyTrack.GodWareSteps, steps),
];

export const bigCosmAttrs = ({ big = 0 }: MicroCosmRecord): MaybeAttrs =>
  levelAttrs(rowOf(FairyTrack.BigMicroCosm, BIG_COSM), big);

/** The small microcosms alone. */
export const smallCosmAttrs = ({ grades, steps }: MicroCosmRecord): MaybeAttrs[] => [
  ...levelsAttrs(FairyTrack.MicroCosms, grades),
  ...levelsAttrs(FairyTrack.MicroCosmSteps, steps),
];

/** A record cut down to one of its things. */
export const only = ({ grades, steps }: FairyGrowthRecord, sonType: number): FairyGrowthRecord => ({
  grades: { [sonType]: grades?.[sonType] ?? 0 },
  steps: { [sonType]: steps?.[sonType] ?? 0 },
});

/** What a ray or a rule asks for before it rises from a grade; 0 when it can't. */
export const thresholdOf = (row: UpgradeTemp, grade: number): number =>
  grade < row.maxgrade ? (numbersOf(row.p5)[grade] ?? 0) : 0;
