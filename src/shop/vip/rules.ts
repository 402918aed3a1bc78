import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp, UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The grades that the VIP preview advertises, ascending, each at the head of a row. */
    VIP_PRE: number[][];
    /** Up to which grade the pages show, by the player's own: pairs of a grade and the highest one that it shows. */
    VIP_SHOW: number[][];
    /** Pairs of a ticket and the VIP experience that it brings. */
    VIP_TICKET: number[][];
  }
}
ConfigManager.instance.define("VIP_PRE", asNumberRows);
ConfigManager.instance.define("VIP_SHOW", asNumberRows);
ConfigManager.instance.define("VIP_TICKET", asNumberRows, "0");

/** Where the upgrade table keeps the VIP grades, from 0 up. */
export const VIP_TRACK = { masType: 20, sonType: 1 } as const;

function vipRow(grade: number): UpgradeTemp | undefined {
  return UpgradeTempCate.getTempByParams(VIP_TRACK.masType, VIP_TRACK.sonType, grade);
}

export function maxVipGrade(): number {
  return vipRow(0)?.maxgrade ?? 0;
}

/** The total experience at which a grade begins. One fen paid is one point. */
export function expOfGrade(grade: number): number {
  return Math.trunc(Number(vipRow(grade)?.cost ?? 0));
}

export function gradeByExp(exp: number): number {
  let grade = 0;
  while (grade < maxVipGrade() && exp >= expOfGrade(grade + 1)) grade++;
  return grade;
}

/** The experience that a VIP ticket brings; nothing for other goods. */
export function ticketExp(goodsId: number): number | undefined {
  return ConfigManager.instance.getDataByName(ConfigConst.VIP_TICKET)?.find(([ticket]) => ticket === goodsId)?.[1];
}

/** A grade that was granted, not paid for, brings its experience with it. */
export function totalExp(earned: number, grade: number): number {
  return Math.max(earned, expOfGrade(grade));
}

/** What reaching a grade gives once; the row's `p5` is its preview key. */
export function gradeReward(grade: number): GoodsAmount[] {
  return previewGoods(vipRow(grade)?.p5);
}

/** The milestone that the preview advertises: the next one after the first, or the last once all are reached. */
export function previewedGrade(playerGrade: number): number {
  const grades = (ConfigManager.instance.getDataByName(ConfigConst.VIP_PRE) ?? []).map(([grade = 0]) => grade);
  return grades.slice(1).find((grade) => grade > playerGrade) ?? grades.at(-1) ?? 0;
}

/** The highest grade that the pages show to a player of this grade. */
export function highestShownGrade(playerGrade: number): number {
  const rows = ConfigManager.instance.getDataByName(ConfigConst.VIP_SHOW) ?? [];
  return Math.max(0, ...rows.flatMap(([from = 0, shown = 0]) => (from <= playerGrade ? shown : [])));
}

/** The gift packs of a grade: one to buy once, and then one that comes back. */
export function giftPacksOf(grade: number): GiftPackTemp[] {
  return asNumbers(String(vipRow(grade)?.p6 ?? "")).flatMap(
    (tid) => IndulgenceGiftCate.instance.getTempById(tid) ?? [],
  );
}

/** How far a player has come towards a grade. */
export interface VipProgress {
  exp: number;
  /** What the grade takes. */
  cost: number;
  grade: number;
}

/** Towards the next grade, or a higher `target`; nothing at the top. */
export function progressAt(exp: number, grade: number, target = 0): VipProgress | undefined {
  if (grade >= maxVipGrade()) return undefined;
  const next = Math.max(target, grade + 1);
  return { exp, cost: expOfGrade(next), grade: next };
}

export interface GiftChoice {
  shown: number;
  /** The grade whose gift the floating tip announces. */
  announced: number;
}

/**
 * The grade on which the gift page opens: the highest one reached whose first gift is left, else the next. A grade
 * that was asked for comes before both.
 */
export function chooseGift(playerGrade: number, isBought: (grade: number) => boolean, asked = 0): GiftChoice {
  const reached = Array.from({ length: playerGrade + 1 }, (_, below) => playerGrade - below);
  const left = reached.find((grade) => !isBought(grade));
  const next = Math.min(playerGrade + 1, maxVipGrade());
  const candidate = asked || (left ?? next);
  const shown = Math.min(candidate, highestShownGrade(playerGrade));
  return { shown, announced: left === undefined ? shown + 1 : candidate };
}

export function canTakeReward(grade: number, playerGrade: number, taken: readonly number[]): boolean {
  return grade <= playerGrade && !taken.includes(grade) && gradeReward(grade).length > 0;
}
