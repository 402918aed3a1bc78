import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { DevourTrack } from "./protocol";
import { foodRow, foodsOf, maxCount } from "./rules";

const isHeld = ({ cost }: UpgradeTemp) => App.goods.getCountByTId(Number(cost)) > 0;

/** What the player has devoured (`App.devour`). */
export class DevourManager {
  readonly devourInfo: Record<string, number> = {};
  readonly devourStepInfo: Record<string, number> = {};

  static get instance(): DevourManager {
    return singleton(DevourManager);
  }

  getDevourList(): UpgradeTemp[] {
    return rowsOf(DevourTrack.Kind).filter(({ hide }) => !hide);
  }

  /** A hidden food is offered while the player holds it. */
  getFoodListByType(kind: number): UpgradeTemp[] {
    return foodsOf(kind).filter((food) => !food.hide || isHeld(food));
  }

  getFoodAllYearByType(kind: number): number {
    return this.devourInfo[`y_${kind}`] ?? 0;
  }

  /** How many different foods of a kind were eaten. */
  getSwallowCount(kind: number): number {
    return this.devourInfo[`dc_${kind}`] ?? 0;
  }

  /** How many of a food were eaten. */
  getFoodGradeByType(food: number): number {
    return this.devourInfo[`grd_${food}`] ?? 0;
  }

  getFoodCapBytype(food: number): number {
    return this.devourInfo[`cgrd_${food}`] ?? 0;
  }

  getDevourStepGrade(kind: number): number {
    return this.devourStepInfo[`grd_${kind}`] ?? 0;
  }

  getDevourStepCapByType(kind: number): number {
    return this.devourStepInfo[`cgrd_${kind}`] ?? 0;
  }

  getDevourCapByType(kind: number): number {
    const foods = sumOf(this.getFoodListByType(kind), ({ sonType }) => this.getFoodCapBytype(sonType));
    return foods + this.getDevourStepCapByType(kind);
  }

  /** @param next For the stage of rebirth after the player's. */
  getMaxCountByStype(food: number, next = false): number {
    return maxCount(foodRow(food), App.player.revolveLifeInfo.turnupNum + Number(next));
  }

  /** What can be eaten comes first, and of that what is held. */
  readonly sort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    const isLocked = ({ p3 }: UpgradeTemp) => Number(App.player.revolveLifeInfo.grade < Number(p3));
    return isLocked(a) - isLocked(b) || Number(isHeld(b)) - Number(isHeld(a)) || (a.sort ?? 0) - (b.sort ?? 0);
  };
}
