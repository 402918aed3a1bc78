/*
 * Works out what each treasure gives, costs and allows from two records kept by treasure key: its
 * stars and its infusion grade. A star above 0 is what counts as owning a treasure, and the lists,
 * the infusion check and the attribute total all rest on that one test. The verdict methods only
 * judge and price a request; nothing here writes to the records. Attributes are read from the
 * config rows at the current star or grade, then either turned into power for display and sorting
 * or added to what the parent classes contribute.
 */
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { starVerdict } from "@/advance/shared/rules/starRules";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { type CountOf, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { SkgmType } from "../../model/protocol";
import { slotOf } from "../../model/rules";
import { skgmFormulas } from "../formulas";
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
    return this.ownedTreasures().map(({ sonType }) => sonType);
  }

  getSkgTreaActSubByType(slot: number): number[] {
    // flatMap filters and maps in one pass: a number is kept as one element, while the empty array
    // of a treasure from another slot disappears.
    return this.ownedTreasures().flatMap((treasure) => (slotOf(treasure) === slot ? treasure.sonType : []));
  }

  getSkgTreaFightStatus(treasure: number): boolean {
    return this.getSkgTAllFightSub().includes(treasure);
  }

  /** 0 for an empty place. */
  getFightSubByIndex(slot: number, place: number): number {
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

  treasureStarVerdict(treasure: number, countOf: CountOf): Verdict {
    const row = rowOf(SkgmType.Treasure, treasure);
    return row ? starVerdict(row, this.getSkgTreasureStar(treasure), countOf) : NO_SUCH_THING;
  }

  infuseVerdict(treasure: number, countOf: CountOf): Verdict {
    const row = rowOf(SkgmType.Infusion, treasure);
    const grade = this.getSkgZhuLingGrade(treasure);
    // Infusion needs an activated treasure, so one at star 0 gets the same answer as one without
    // an infusion row.
    if (!row || this.getSkgTreasureStar(treasure) === 0) return NO_SUCH_THING;
    if (grade >= row.maxgrade) return refused("shikigami41");
    // The price is that of the grade to be reached: at grade 4 the formula is asked for grade 5.
    // Only the item comes from the row, the count from the formula.
    return priced({ tid: costOf(row).tid, count: skgmFormulas.getSkgTreaZhuLingCost(grade + 1) }, countOf);
  }

  /** With its infusion. */
  getTreasureTotalCap(treasure: number): number {
    return this.getSkgTreasureCap(treasure) + this.getSkgTZhuLingCap(treasure);
  }

  /** The treasures of a slot that take no part in the fight, the strongest first. */
  idleTreasures(slot: number): number[] {
    // The filter yields a new array, so the sort in place disturbs no shared list.
    return this.getSkgTreaActSubByType(slot)
      .filter((treasure) => !this.getSkgTreaFightStatus(treasure))
      .sort((a, b) => this.getTreasureTotalCap(b) - this.getTreasureTotalCap(a));
  }

  override allAttrs(): MaybeAttrs[] {
    const attrsOf = (treasure: number) => [this.treasureAttrs(treasure), ...this.infusionAttrs(treasure)];
    // Must keep the parent's records, as the treasures are only one contribution among several.
    // Infusion grades of treasures without stars never count, because the walk covers owned ones
    // only.
    return [...super.allAttrs(), ...this.getSkgTreaAllActSub().flatMap(attrsOf)];
  }

  private ownedTreasures(): UpgradeTemp[] {
    return rowsOf(SkgmType.Treasure).filter(({ sonType }) => this.getSkgTreasureStar(sonType) > 0);
  }

  /**
   * Pass a star to see the attributes at a level other than the current one; undefined when the
   * treasure has no row.
   */
  treasureAttrs(treasure: number, star = this.getSkgTreasureStar(treasure)): MaybeAttrs {
    const row = rowOf(SkgmType.Treasure, treasure);
    return row && starAttrs(row, star);
  }

  /** What infusion gives at a grade, without the bonuses. */
  infusionGradeAttrs(treasure: number, grade = this.getSkgZhuLingGrade(treasure)): MaybeAttrs {
    return grownAttrs(rowOf(SkgmType.Infusion, treasure)?.attrid, grade, skgmFormulas.getSkgTreaZhuLingAttr);
  }

  /**
   * Grows the second attribute block by the number of bonuses, not by the grade: grade 21 gives 2,
   * and grades 1 to 10 give 0, for which grownAttrs returns undefined.
   */
  infusionBonusAttrs(treasure: number, bonuses = bonusesAt(this.getSkgZhuLingGrade(treasure))): MaybeAttrs {
    return grownAttrs(rowOf(SkgmType.Infusion, treasure)?.attrid2, bonuses, skgmFormulas.getSkgTreaZhuLingAttr2);
  }

  private infusionAttrs(treasure: number): MaybeAttrs[] {
    return [this.infusionGradeAttrs(treasure), this.infusionBonusAttrs(treasure)];
  }
}
