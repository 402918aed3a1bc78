/*
 * Turns the verdicts of the skill rules into yes-or-no answers for red points. Four tab checks,
 * each behind its switch, together make the dot on the way in; finer checks answer for one skill
 * or one button. No answer is stored: each call asks `App.skillGrowth` again, and SKILL_EVENTS
 * tell the dot when to ask.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { SkillTrack } from "@/battle/skills/protocol";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { SkillSwitch } from "./protocol";
import type { SchoolRules } from "./rules/SchoolRules";
import { SKILL_EVENTS } from "./skillEvents";

/**
 * A function, because this module is loaded before the feature's models exist; reading
 * `App.skillGrowth` at load time would be too early.
 */
const growth = () => App.skillGrowth;
const open = (switchId: number) => isopen(switchId, false);
/**
 * True if a better set can be worn, or if any skill of the school can rise in grade, star or
 * study.
 */
const anyRises = (rules: SchoolRules) =>
  rules.canWearBetter() || rowsOf(rules.school.skill).some(({ sonType }) => rules.canRaise(sonType));

const checkMiShuRed = (sonType: number): boolean => growth().secrets.star(sonType).ok;
const checkBigSkillUpRed = ({ sonType }: UpgradeTemp): boolean => growth().big.star(sonType).ok;
const checkBigSkillEnterRed = (): boolean => rowsOf(SkillTrack.BigStar).some(checkBigSkillUpRed);
const checkBigSkillPillPoint = (): boolean => growth().big.takePills().ok;

/**
 * `skillsDot` is built from all the values of this object, so a check added here also lights the
 * main bar button.
 */
const tabChecks = {
  checkXianShuTabRedPoint: (): boolean => open(SkillSwitch.Book) && anyRises(growth().books),
  checkShenTongEnterRed: (): boolean => open(SkillSwitch.Shentong) && anyRises(growth().shentong),
  checkMiShuEnterRed: (): boolean =>
    open(SkillSwitch.Secrets) && rowsOf(SkillTrack.Secret).some(({ sonType }) => checkMiShuRed(sonType)),
  // Any one of three is enough: food for the next grade, a star that can be paid, or pills that
  // can be taken.
  checkBigSkillRedPoint: (): boolean =>
    open(SkillSwitch.Book) && (growth().big.reachesNextGrade() || checkBigSkillEnterRed() || checkBigSkillPillPoint()),
};

/** The way in to all of them. */
export const skillsDot = dotOfChecks(Object.values(tabChecks), SKILL_EVENTS);

export const skillChecks = {
  ...tabChecks,
  checkXianshuUgRedPoint: skillsDot.check,
  // Leaves the switch out. The guide route asks `checkXianShuTabRedPoint` first, which does test
  // it.
  checkActSkillWith: (): boolean => growth().books.canWearBetter(),
  checkSealedUpgradeRed: (sonType: number): boolean => growth().books.grade(sonType).ok,
  checkSealedUpstarRed: (sonType: number): boolean => growth().books.star(sonType).ok,
  checkSealedYxRed: (sonType: number): boolean => growth().books.study(sonType).ok,
  checkActShenTongWith: (): boolean => growth().shentong.canWearBetter(),
  checkShenTongUpGrade: (sonType: number): boolean => growth().shentong.grade(sonType).ok,
  checkShenTongUpStarRed: (sonType: number): boolean => growth().shentong.star(sonType).ok,
  checkShenTongYxRed: (sonType: number): boolean => growth().shentong.study(sonType).ok,
  checkMiShuRed,
  checkMiShuTogRed: (tab: number): boolean =>
    growth()
      .secrets.artsOf(tab)
      .some(({ sonType }) => checkMiShuRed(sonType)),
  checkBigSkillEnterRed,
  checkBigSkillUpRed,
  checkBigSkillPillPoint,
  // Tests the switch itself, because `checkBigSkillEnterRed` looks at the stars alone.
  checkBigSkillUpStarRedPoint: (): boolean => open(SkillSwitch.Book) && checkBigSkillEnterRed(),
};

type SkillChecks = typeof skillChecks;

/**
 * Derives the registry's type from the object, so a new check is known by name without a second
 * declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends SkillChecks {}
}
