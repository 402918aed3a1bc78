import { CardManager } from "@/advance/shared/CardManager";
import { FIRST_LISTED_KIND } from "@/advance/shared/cardTabs";
import { fetterAttrs, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { boneSystem } from "./collections";
import { SoulType } from "./protocol";
import { boneSuitSkill } from "./rules/boneSuitSkill";

const Score = { dot: 10_000, active: 100 } as const;

/** The soul bones and their suits (`App.soul.bones`). */
export class SoulBones extends CardManager {
  constructor() {
    super(boneSystem);
  }

  bonesOf(suit: UpgradeTemp): UpgradeTemp[] {
    return numbersOf(suit.p5).flatMap((sonType) => this.cardRow(sonType) ?? []);
  }

  raisableBones(suit: UpgradeTemp): UpgradeTemp[] {
    return this.bonesOf(suit).filter(({ sonType }) => this.rules.star(sonType).ok);
  }

  hasDot(suit: UpgradeTemp): boolean {
    return this.raisableBones(suit).length > 0 || this.rules.fetter(suit.sonType).ok;
  }

  /** Of one card kind, or of all. A hidden suit is listed once it has been begun, or can be. */
  listedSuits(kind?: number): UpgradeTemp[] {
    const isBegun = (suit: UpgradeTemp) =>
      this.getFetterGrade(suit.sonType) > 0 || this.bonesOf(suit).some(({ sonType }) => this.getStarGrade(sonType) > 0);
    return rowsOf(SoulType.boneSuit)
      .filter(({ p4 }) => Number(p4) >= FIRST_LISTED_KIND && (kind === undefined || Number(p4) === kind))
      .filter((suit) => !suit.hide || isBegun(suit) || this.hasDot(suit));
  }

  boneAttrs(suit: UpgradeTemp): MaybeAttrs[] {
    return this.bonesOf(suit).map((bone) => starAttrs(bone, this.getStarGrade(bone.sonType)));
  }

  suitPower(suit: UpgradeTemp): number {
    const skill = this.getFetterGrade(suit.sonType) > 0 ? boneSuitSkill(suit) : undefined;
    return sumAttrs([...this.boneAttrs(suit), fetterAttrs(this, suit.sonType), skill]).attrcap;
  }

  /** Those with a red dot first, then the active ones from the best down, then the others from the plainest up. */
  readonly boneSort = (a: UpgradeTemp, b: UpgradeTemp): number => {
    const score = (suit: UpgradeTemp) => {
      const quality = suit.qua ?? 0;
      const standing = this.getFetterGrade(suit.sonType) > 0 ? Score.active + quality : -quality;
      return standing + (this.hasDot(suit) ? Score.dot : 0);
    };
    return score(b) - score(a) || (b.sort ?? 0) - (a.sort ?? 0);
  };
}
