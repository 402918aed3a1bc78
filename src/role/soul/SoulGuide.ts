import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { guideSystem } from "./collections";
import { SoulType } from "./protocol";

const Standing = { Raisable: 2, Owned: 1, Lacking: 0 } as const;

/** The guide cards and their fetters (`App.soul.guide`). */
export class SoulGuide extends CardManager {
  constructor() {
    super(guideSystem);
  }

  /** Raisable cards, then owned ones, each from the best down; then the others from the plainest up. */
  override readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    const standing = this.standingOf(a);
    const plainestFirst = (a.qua ?? 0) - (b.qua ?? 0);
    const byQuality = standing === Standing.Lacking ? plainestFirst : -plainestFirst;
    return this.standingOf(b) - standing || byQuality || (a.sort ?? 0) - (b.sort ?? 0);
  };

  /** Fetters that wait to be activated first, then the active ones. */
  fetterSort1(a: UpgradeTemp, b: UpgradeTemp): number {
    const rank = ({ sonType }: UpgradeTemp) =>
      this.getFetterGrade(sonType) > 0 ? 1 : 2 * Number(this.dots.fetter(sonType));
    return rank(b) - rank(a) || (a.sort ?? 0) - (b.sort ?? 0);
  }

  fetterOf({ sonType }: UpgradeTemp): UpgradeTemp | undefined {
    return rowsOf(SoulType.guideFetter).find(({ p5 }) => numbersOf(p5).includes(sonType));
  }

  /** A fetter stays secret while it is full of secret cards that the player has never come by. */
  isHideSuit(fetter: UpgradeTemp): boolean {
    const cards = numbersOf(fetter.p5)
      .slice(0, StaticData.SOULGUIDE_MAX_NUM)
      .flatMap((sonType) => this.cardRow(sonType) ?? []);
    const isUnknown = (card: UpgradeTemp) =>
      card.hide === 1 && this.getStarGrade(card.sonType) === 0 && countHeld(costOf(card).tid) === 0;
    return cards.filter(isUnknown).length === StaticData.SOULGUIDE_MAX_NUM;
  }

  private standingOf({ sonType }: UpgradeTemp): number {
    if (this.rules.star(sonType).ok) return Standing.Raisable;
    return this.getStarGrade(sonType) > 0 ? Standing.Owned : Standing.Lacking;
  }
}
