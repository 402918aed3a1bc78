import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { costOf, numberGroupsOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GodsPlane } from "../GodsPlane";
import { PlaneTrack } from "../protocol";

/** From this step on a sign asks for an awakened model. */
export const AWAKE_STEP = 5;
const STEPS_PER_SKILL_STEP = 5;

/** The models that the signs ask about. */
export interface Models {
  star(masType: number, sonType: number): number;
  awakeStar(masType: number, sonType: number): number;
}

/** What the next step of a sign asks of its model. */
export interface SignNeed {
  model: UpgradeTemp | undefined;
  isAwake: boolean;
  need: number;
}

export const starSigns = (): UpgradeTemp[] => rowsOf(PlaneTrack.StarSign);
export const starSkillRow = (): UpgradeTemp | undefined => rowOf(PlaneTrack.StarSignSkill, 1);

/** Undefined where the sign has no further step. The model is always that of the first step. */
export function signNeed(sign: UpgradeTemp, step: number): SignNeed | undefined {
  const needs = numberGroupsOf(sign.p5);
  const [masType = 0, sonType = 0] = needs[0] ?? [];
  const need = needs[step]?.[2];
  if (need === undefined || step >= (sign.maxgrade ?? 0)) return undefined;
  return { model: rowOf(masType, sonType), isAwake: step >= AWAKE_STEP, need };
}

export function signVerdict(
  plane: GodsPlane,
  sign: UpgradeTemp | undefined,
  models: Models,
  countOf: CountOf,
): Verdict {
  if (!sign) return NO_SUCH_THING;
  const step = plane.getStarSignStepByStype(sign.sonType);
  const { model, isAwake, need = 0 } = signNeed(sign, step) ?? {};
  if (!model) return AT_THE_TOP;
  const star = (isAwake ? models.awakeStar : models.star)(model.masType, model.sonType);
  if (star < need) return refused(isAwake ? "star_sign_awake" : "star_sign_star", model.name ?? "", need);
  return priced({ tid: costOf(sign).tid, count: numbersOf(sign.p6)[step] ?? 0 }, countOf);
}

/** The steps that all signs must have together for the next one of their skill. */
export const skillNeed = (step: number): number => (step + 1) * (starSkillRow()?.needgrade || STEPS_PER_SKILL_STEP);

export function signSkillVerdict(plane: GodsPlane): Verdict {
  const row = starSkillRow();
  const step = plane.getStarSignSkillStep();
  if (!row) return NO_SUCH_THING;
  if (step >= (row.maxgrade ?? 0)) return AT_THE_TOP;
  if (plane.getStarSignAllStep() < skillNeed(step)) return refused("star_skill_steps", skillNeed(step));
  const favour = numbersOf(row.p6)[step] ?? 0;
  return plane.getAthenaGrade() < favour ? refused("athena_9", favour) : allowed();
}

export function starSignAttrs(plane: GodsPlane): MaybeAttrs[] {
  const skill = plane.getStarSignSkillStep();
  return [
    ...starSigns().map((sign) => levelAttrs(sign, plane.getStarSignStepByStype(sign.sonType))),
    skill > 0 ? TemplateManager.getAttriTempsById(Number(starSkillRow()?.p2 ?? 0) + skill) : undefined,
  ];
}
