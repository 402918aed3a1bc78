import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, allowed, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { AttributeTemp, UpgradeTemp } from "@/core/config/rows";
import { equipmentAttrs } from "@/core/goods/rules";
import { meetsUnlockRow, type SoulOwner } from "./SoulOwner";

const GRADES_PER_PART = 100;

export const pieceGrade = (tid: number): number => tid % GRADES_PER_PART;
/** The goods son types that a body wears, in the order of its slots. */
export const partsOf = (body: UpgradeTemp): number[] => numbersOf(body.p5);
export const wornBagOf = (body: UpgradeTemp): number => Number(body.p1);

/** The soul bodies. A star is earned by wearing, in every slot, a piece of a grade above it. */
export class BodyRules {
  constructor(private readonly owner: SoulOwner) {}

  star(bodyType: number): number {
    return this.owner.record.bodyStars[bodyType] ?? 0;
  }

  isUnlocked({ sonType }: UpgradeTemp): boolean {
    return this.star(sonType) > 0 || meetsUnlockRow(this.owner, sonType);
  }

  isAtTop(body: UpgradeTemp): boolean {
    return this.star(body.sonType) >= body.maxgrade;
  }

  /** At the top, the last star. */
  nextStar(body: UpgradeTemp): number {
    return Math.min(body.maxgrade, this.star(body.sonType) + 1);
  }

  neededGrade(body: UpgradeTemp): number {
    return this.nextStar(body) + 1;
  }

  readyParts(body: UpgradeTemp): number {
    return this.owner.piecesIn(wornBagOf(body)).filter(({ tid }) => pieceGrade(tid) >= this.neededGrade(body)).length;
  }

  attrs(body: UpgradeTemp): AttributeTemp {
    const pieces = this.owner.piecesIn(wornBagOf(body)).map(equipmentAttrs);
    return sumAttrs([...pieces, levelAttrs(body, this.star(body.sonType))]);
  }

  raise(body: UpgradeTemp): Verdict {
    if (this.isAtTop(body)) return AT_THE_TOP;
    const isDressed = partsOf(body).length > 0 && this.readyParts(body) >= partsOf(body).length;
    return this.isUnlocked(body) && isDressed ? allowed() : refused("revelry09");
  }
}
