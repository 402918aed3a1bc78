import { costOf, numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  lacking,
  NO_SUCH_THING,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ComConst } from "@/core/utils/ComConst";
import { sumOf } from "@/core/utils/lists";
import type { GodsPlane } from "../godsPlane/GodsPlane";
import { PlaneTrack } from "../godsPlane/protocol";

const GRADES_PER_FAVOUR = 5;
/** What each grade adds to a saint, as a share of the first one. */
const GROWTH = 0.3;
const SINGLE_TARGET = 1;

export const zodiacSigns = (): UpgradeTemp[] =>
  rowsOf(PlaneTrack.Zodiac).sort((one, other) => (one.sort ?? 0) - (other.sort ?? 0));

/** The exp that the next grade takes. */
export const getZodiacUpCost = (base: number, grade: number): number => base * Math.max(1, grade);

/** The highest grade that the favour of a sign's goddess allows. */
export const getZodiacUpLimit = (favour: number): number => GRADES_PER_FAVOUR * favour;

/** How many times its first strength a sign has at a grade. */
export const computeFun_394 = (grade: number): number => 1 + GROWTH * Math.max(0, grade - 1);

export const isSingleTarget = ({ p7 }: UpgradeTemp): boolean => Number(p7 || SINGLE_TARGET) === SINGLE_TARGET;

/** The strength of the sign's saint. */
export const signPower = (sign: UpgradeTemp, grade: number): number =>
  grade > 0 ? Math.round(Number(sign.p8) * computeFun_394(grade)) : 0;

/** The strength of all saints together. The sign of a locked one counts for nothing. */
export const saintsPower = (plane: GodsPlane): number =>
  sumOf(zodiacSigns(), (sign) => signPower(sign, plane.getZodiacGrade(sign.sonType)));

/** The skill that the saint casts. The row names its family's base. */
export const signSkill = ({ skillid = 0 }: UpgradeTemp): SkillTemp | undefined =>
  TemplateManager.getRow("skilltemp", skillid + 1);

export interface PassiveSkill {
  /** A `SaintPassive`, and by how many per cent it helps. */
  kind: number;
  percent: number;
  name: string;
  desc: string;
}

export function signPassive({ p5, p6 }: UpgradeTemp): PassiveSkill {
  const [kind = 0, perMille = 0] = numbersOf(p5);
  const [name = "", desc = ""] = String(p6).split(ComConst.SPL2);
  const percent = Math.trunc(perMille / 10);
  return { kind, percent, name, desc: desc.replace("{}", String(percent)) };
}

const favourOf = (plane: GodsPlane, { p2 }: UpgradeTemp): number => plane.getAthenaGrade(Number(p2));

export const gradeLimit = (plane: GodsPlane, sign: UpgradeTemp): number =>
  Math.min(sign.maxgrade, getZodiacUpLimit(favourOf(plane, sign)));

/** What is still to be given for the next grade. */
export function upgradeCost(plane: GodsPlane, sign: UpgradeTemp) {
  const { tid, count } = costOf(sign);
  const need = getZodiacUpCost(count, plane.getZodiacGrade(sign.sonType));
  return { tid, count: need - plane.getZodiacExp(sign.sonType) };
}

export function activateVerdict(plane: GodsPlane, sign: UpgradeTemp | undefined): Verdict {
  if (!sign || plane.checkZodiacOpen(sign.sonType)) return NO_SUCH_THING;
  return favourOf(plane, sign) >= Number(sign.p1) ? allowed() : refused("athena_59", Number(sign.p1));
}

export function upgradeVerdict(plane: GodsPlane, sign: UpgradeTemp | undefined, countOf: CountOf): Verdict {
  if (!sign || !plane.checkZodiacOpen(sign.sonType)) return NO_SUCH_THING;
  const grade = plane.getZodiacGrade(sign.sonType);
  if (grade >= sign.maxgrade) return AT_THE_TOP;
  const cost = upgradeCost(plane, sign);
  const held = countOf(cost.tid);
  if (held < cost.count) return lacking({ tid: cost.tid, count: cost.count - held });
  return grade < gradeLimit(plane, sign) ? allowed(cost) : refused("athena_55");
}
