import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import type { HouseRecord } from "./protocol";
import { cardKey, HOUSES } from "./rules/houses";

/** The houses, and the companions that are stationed in them. */
export abstract class HouseCards {
  /** The cards picked in the station selection that is open. */
  thouseSelectArr: string[] = [];

  abstract readonly thouseFightInfo: HouseRecord;

  /** The stock that waits to be collected. */
  getStock(house: number): number {
    return (this.thouseFightInfo[`i_${house}`] ?? 0) + (this.thouseFightInfo[`init_${house}`] ?? 0);
  }

  getThouseLastGetTime(house: number): number {
    return this.thouseFightInfo[`t_${house}`] ?? 0;
  }

  getThouseGrade(house: number): number {
    return this.thouseFightInfo[`g_${house}`] ?? 1;
  }

  getHouseFightList(house: number): string[] {
    return this.thouseFightInfo[`f_${house}`] ?? [];
  }

  checkHasFight(card: string): boolean {
    return HOUSES.some((house) => this.getHouseFightList(house).includes(card));
  }

  getJhRate(): number {
    return this.thouseFightInfo.jh ?? 0;
  }

  /** The cards that may be stationed, the best first. Those of the house itself count unless they are picked already. */
  getNoFightSkgmList(house?: number, withOwn = true): UpgradeTemp[] {
    const own = house && withOwn ? this.getHouseFightList(house) : [];
    return ownedCards()
      .filter((card) => {
        const key = cardKey(card);
        return !this.checkHasFight(key) || (own.includes(key) && !this.thouseSelectArr.includes(key));
      })
      .sort(this.skgmSort);
  }

  /** What the automatic selection chooses from. */
  getAutoSelectList(house: number): UpgradeTemp[] {
    const own = this.getHouseFightList(house);
    return ownedCards()
      .filter((card) => own.includes(cardKey(card)) || !this.checkHasFight(cardKey(card)))
      .sort(this.skgmSort);
  }

  readonly skgmSort = (a: UpgradeTemp, b: UpgradeTemp): number =>
    (b.qua ?? 0) - (a.qua ?? 0) || (b.sort ?? 0) - (a.sort ?? 0);
}

function ownedCards(): UpgradeTemp[] {
  return rowsOf(SHIKIGAMI_CARDS).filter(({ masType, sonType }) => App.tool.getUpStarGrade(masType, sonType) > 0);
}
