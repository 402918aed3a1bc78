/*
 * Adds the treasures to what ArtifactState counts. Ownership, attributes and power come from the
 * stars and infusion in skgTreasure, while useSkgTrea tells separately which treasure sits in
 * which place. Attributes are counted for each owned treasure, whether or not it is placed.
 */
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { skgmFormulas } from "../formulas";
import { SkgmType } from "../protocol";
import { slotOf } from "../rules";
import { ArtifactState } from "./ArtifactState";
import { bonusesAt, grownAttrs, totalPower } from "./grownAttrs";

/** The treasures: each belongs to a slot, gains stars, can be infused, and may take one of the slot's fight places. */
export class TreasureState extends ArtifactState {
  /** 0 for a treasure that is not activated. */
  getSkgTreasureStar(treasure: number): number {
    return this.skgTreasure.stars[treasure] ?? 0;
  }

  getSkgZhuLingGrade(treasure: number): number {
    return this.skgTreasure.infusion[treasure] ?? 0;
  }

  getSkgTreaAllActSub(): number[] {
    // Goes through the table instead of the record's keys, so a treasure without a row, or with a
    // star of 0, is not listed.
    return this.ownedTreasures().map(({ sonType }) => sonType);
  }

  getSkgTreaActSubByType(slot: number): number[] {
    // Filters and maps in one pass: a treasure of another slot yields an empty array, which
    // flatMap drops.
    return this.ownedTreasures().flatMap((treasure) => (slotOf(treasure) === slot ? treasure.sonType : []));
  }

  getSkgTAllFightSub(): number[] {
    return this.useSkgTrea.map(({ treasure }) => treasure);
  }

  getSkgTreaFightStatus(treasure: number): boolean {
    return this.getSkgTAllFightSub().includes(treasure);
  }

  /** 0 for an empty place. */
  getFightSubByIndex(slot: number, place: number): number {
    // Slot and place must both match, since a place number is only meaningful within its slot.
    return this.useSkgTrea.find((placed) => placed.slot === slot && placed.place === place)?.treasure ?? 0;
  }

  /** The power of its stars. */
  getSkgTreasureCap(treasure: number): number {
    return powerOf(this.treasureAttrs(treasure));
  }

  /** The power of its infusion. */
  getSkgTZhuLingCap(treasure: number): number {
    return totalPower(this.infusionAttrs(treasure));
  }

  override allAttrs(): MaybeAttrs[] {
    const attrsOf = (treasure: number) => [this.treasureAttrs(treasure), ...this.infusionAttrs(treasure)];
    // Infusion counts only through an owned treasure here, while getSkgTZhuLingCap also answers
    // for one that is not owned.
    return [...super.allAttrs(), ...this.getSkgTreaAllActSub().flatMap(attrsOf)];
  }

  private ownedTreasures(): UpgradeTemp[] {
    return rowsOf(SkgmType.Treasure).filter(({ sonType }) => this.getSkgTreasureStar(sonType) > 0);
  }

  private treasureAttrs(treasure: number): MaybeAttrs {
    const row = rowOf(SkgmType.Treasure, treasure);
    // Without a table row the result is undefined, and starAttrs is not called.
    return row && starAttrs(row, this.getSkgTreasureStar(treasure));
  }

  private infusionAttrs(treasure: number): MaybeAttrs[] {
    const row = rowOf(SkgmType.Infusion, treasure);
    const grade = this.getSkgZhuLingGrade(treasure);
    // The first entry grows with every grade, the second by the number that bonusesAt derives from
    // the grade. Each has its own formula, so the two must not be swapped.
    return [
      grownAttrs(row?.attrid, grade, skgmFormulas.getSkgTreaZhuLingAttr),
      grownAttrs(row?.attrid2, bonusesAt(grade), skgmFormulas.getSkgTreaZhuLingAttr2),
    ];
  }
}
