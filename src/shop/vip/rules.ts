import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The grades that the VIP preview advertises, ascending, each at the head of a row. */
    VIP_PRE: number[][];
  }
}
ConfigManager.instance.define("VIP_PRE", asNumberRows);

/** Where the upgrade table keeps the VIP grades, from 0 up. */
export const VIP_TRACK = { masType: 20, sonType: 1 } as const;

function vipRow(grade: number): UpgradeTemp | undefined {
  return UpgradeTempCate.getTempByParams(VIP_TRACK.masType, VIP_TRACK.sonType, grade);
}

export function maxVipGrade(): number {
  return vipRow(0)?.maxgrade ?? 0;
}

/** The total experience at which a grade begins. One fen paid is one point. */
function expOfGrade(grade: number): number {
  return Math.trunc(Number(vipRow(grade)?.cost ?? 0));
}

export function gradeByExp(exp: number): number {
  let grade = 0;
  while (grade < maxVipGrade() && exp >= expOfGrade(grade + 1)) grade++;
  return grade;
}

/** A grade that was granted, not paid for, brings its experience with it. */
export function totalExp(earned: number, grade: number): number {
  return Math.max(earned, expOfGrade(grade));
}

/** What reaching a grade gives once; the row's `p5` is its preview key. */
export function gradeReward(grade: number): GoodsAmount[] {
  return previewGoods(vipRow(grade)?.p5);
}

export function canTakeReward(grade: number, playerGrade: number, taken: readonly number[]): boolean {
  return grade <= playerGrade && !taken.includes(grade) && gradeReward(grade).length > 0;
}
