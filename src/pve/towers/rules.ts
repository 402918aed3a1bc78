import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { ConditionTest } from "@/core/conditions/rules";
import { isRowReached } from "@/core/conditions/rules";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import type { CampTemp } from "../campaign/camps";
import { canKnockOut, templatePower } from "../modes/floors/rules";
import { TOWER_FLOORS, type TowerType } from "./protocol";

const SWEEP_PRIVILEGE = 6;
/** A sweep gives again what the highest floors gave. */
const SWEPT_FLOORS = 5;

/** A config value of the tower: the floors to clear before it can be swept, and the least power for a knock-out. */
function limitsOf(type: TowerType): readonly number[] {
  return asNumbers(TemplateManager.getConfigValue(`CHALLENGE_SWEEP_KO_${type}`) ?? "");
}

/** The floors whose clearing earns a further reward. */
export function awardFloors(type: TowerType): readonly number[] {
  return asNumbers(TemplateManager.getConfigValue(`CHALLENGE_VIEW_${type}`) ?? "");
}

/** The preview key of that reward. */
export const awardKey = (type: TowerType, floor: number): string => `tower_award_${type}_${floor}`;

/** The camp's key ends in the first floor's number. */
export const towerRewards = ({ pre = "" }: CampTemp, floor: number): GoodsAmount[] =>
  previewGoods(`${pre.slice(0, -1)}${floor}`);

export function sweepRewards(camp: CampTemp, cleared: number): GoodsAmount[] {
  const lowest = Math.max(1, cleared - SWEPT_FLOORS + 1);
  return mergeGoods(sequence(cleared - lowest + 1, lowest).flatMap((floor) => towerRewards(camp, floor)));
}

/** @param next The floor to be fought next. */
export const canSweepTower = (type: TowerType, next: number): boolean => next > (limitsOf(type)[0] ?? TOWER_FLOORS);

export function canRollTower(camp: CampTemp, next: number, { power, rate }: { power: number; rate: number }): boolean {
  const needed = templatePower(camp, next);
  return next <= TOWER_FLOORS && needed > 0 && canKnockOut(power, rate, needed, limitsOf(camp.type as TowerType)[1]);
}

/** The sweeps of a day that need no ticket. */
export function freeSweeps(test: ConditionTest): number {
  const [, richer] = PrivilegeTempCate.instance.getMasTypeTempByMas(SWEEP_PRIVILEGE) ?? [];
  return richer && isRowReached(richer, test) ? (richer.reward ?? 0) : 1;
}
