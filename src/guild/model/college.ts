import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";

/** The disciplines of the guild's college in the upgrade table. */
export const COLLEGE_TYPE = 265;

export const SLOTS_PER_DISCIPLINE = 10;

/** What the player has learnt of one discipline. The keys of its slots are ten times its son type plus 1 to 6. */
export interface Discipline {
  readonly temp: UpgradeTemp;
  readonly subtype: number;
  lv: number;
  advance: number;
  /** The power of the level and of the advance grade. */
  upgradeCap1: number;
  upgradeCap2: number;
  readonly starDic: Record<string, number>;
  readonly starCaps: Record<string, number>;
  readonly fiveElementDic: Record<string, number>;
  readonly fiveElementCapDic: Record<string, number>;
  fiveElementSkillLv: number;
}

export type College = Record<string, Discipline>;

/** Values by a prefix and what they belong to, such as "grd_3". */
export type CollegeChange = Record<string, number>;

export const newCollege = (): College =>
  Object.fromEntries(
    rowsOf(COLLEGE_TYPE).map((temp) => [
      temp.sonType,
      {
        temp,
        subtype: temp.sonType,
        lv: 0,
        advance: 0,
        upgradeCap1: 0,
        upgradeCap2: 0,
        fiveElementSkillLv: 0,
        starDic: {},
        starCaps: {},
        fiveElementDic: {},
        fiveElementCapDic: {},
      },
    ]),
  );

const UPGRADES = { grd: "lv", star: "advance", cgrd: "upgradeCap1", cstar: "upgradeCap2" } as const;
const isUpgrade = (prefix: string): prefix is keyof typeof UPGRADES => Object.hasOwn(UPGRADES, prefix);

/** Levels, advance grades and their power, by son type. */
export function changeUpgrades(college: College, change: CollegeChange): void {
  for (const [key, value] of Object.entries(change)) {
    const [prefix = "", sonType = ""] = key.split("_");
    const discipline = college[sonType];
    if (discipline && isUpgrade(prefix)) discipline[UPGRADES[prefix]] = value;
  }
}

export const disciplineAt = (college: College, slot: string | number): Discipline | undefined =>
  college[Math.trunc(Number(slot) / SLOTS_PER_DISCIPLINE)];

/** The five elements by slot, and the skill that they give by son type. */
export function changeElements(college: College, change: CollegeChange): void {
  for (const [key, value] of Object.entries(change)) {
    const [prefix, target = ""] = key.split("_");
    if (prefix === "star") {
      const discipline = college[target];
      if (discipline) discipline.fiveElementSkillLv = value;
      continue;
    }
    const discipline = disciplineAt(college, target);
    if (prefix === "grd" && discipline) discipline.fiveElementDic[target] = value;
    if (prefix === "cgrd" && discipline) discipline.fiveElementCapDic[target] = value;
  }
}

/** The stars by slot, and their power. */
export function changeStars(college: College, change: CollegeChange): void {
  for (const [key, value] of Object.entries(change)) {
    const [prefix, target = ""] = key.split("_");
    const discipline = disciplineAt(college, target);
    if (prefix === "grd" && discipline) discipline.starDic[target] = value;
    if (prefix === "cgrd" && discipline) discipline.starCaps[target] = value;
  }
}
