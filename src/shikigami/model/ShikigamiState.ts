/*
 * Answers questions about a player's shikigami from the inherited records, without changing them.
 * The plain getters turn a missing entry into 0, and the methods below them rely on that: a card
 * counts as owned once its star is above 0. Table rows joined with these grades give the
 * attributes of stars, awakening and hongmeng, which allAttrs gathers for the owned cards and the
 * Cap methods turn into power.
 */
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { ShikigamiRecords, SkgmType, type SlotRecord } from "./protocol";
import { cardRow, levelCapOf, presentRow, slotOf, starRate } from "./rules";

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

/** Reads the records. It is pure, so that client and sandbox agree on what a player's shikigami are worth. */
export class ShikigamiState extends ShikigamiRecords {
  // Slots

  getShikigamiByType(slot: number): SlotRecord | undefined {
    // Stays undefined for a slot without a record, unlike the getters below, which fall back to 0.
    return this.upgradeInfo[slot];
  }

  /** 0 for a slot that is not activated. */
  getGradeByType(slot: number): number {
    return this.upgradeInfo[slot]?.grade ?? 0;
  }

  getGpByType(slot: number): number {
    return this.upgradeInfo[slot]?.gp ?? 0;
  }

  getUseSubType(slot: number): number {
    return this.upgradeInfo[slot]?.s ?? 0;
  }

  /** Counted from 0. */
  getShikigmiStep(slot: number): number {
    return this.stepInfo[slot] ?? 0;
  }

  getMaxGradeByPosStep(step: number, slot: number): number {
    // The lower of two limits: step 1 allows 40 levels, but a slot whose row has a maxgrade of 30
    // stops at 30. A slot without a row gets 0.
    return Math.min(levelCapOf(step), rowOf(SkgmType.Slot, slot)?.maxgrade ?? 0);
  }

  // Cards

  /** 0 for a card that is not owned. */
  getStarByType(card: number): number {
    return this.upstarInfo[card] ?? 0;
  }

  /**
   * Lists the slot's cards whether owned or not; getAllActiveSubByType keeps to the owned ones.
   */
  getStarTempArr(slot: number): UpgradeTemp[] {
    return rowsOf(SkgmType.Card).filter((card) => slotOf(card) === slot);
  }

  getAllActiveSubByType(slot: number): UpgradeTemp[] {
    return this.ownedCards().filter((card) => slotOf(card) === slot);
  }

  /** A card that the slot could take. */
  getStarTemp(slot: number): UpgradeTemp | undefined {
    // Takes the first owned card in the order of rowsOf, whatever its star, and undefined when the
    // slot has none.
    return this.getAllActiveSubByType(slot)[0];
  }

  getActiveSkgNum(): number {
    return this.ownedCards().length;
  }

  /**
   * Keyed by the son type of the awake row, which a card names in its `star` column, not by the
   * card's own number.
   */
  getAwakeStar(awakeSon: number): number {
    return this.awakeTalent.stars[awakeSon] ?? 0;
  }

  getLegendSKgmGrade(card: number): number {
    return this.lifeGrades[card] ?? 0;
  }

  getLegendSkgmQua(card: UpgradeTemp): number {
    // A legend card at life grade 0 is read from the row of grade 1; any other card, or a legend
    // without such a row, shows its own quality.
    return presentRow(card, this.getLegendSKgmGrade(card.sonType)).qua ?? 0;
  }

  getHongmengGrade(card: number): number {
    return this.hongmengInfo[card] ?? 0;
  }

  // Talents and groups

  getTalentGrade(slot: number): number {
    return this.skgmSkillInfo[slot] ?? 0;
  }

  getTalentStep(talentSon: number): number {
    return this.awakeTalent.talents[talentSon] ?? 0;
  }

  /** The talents of the card in use. */
  getShikigamiTalent(slot: number): UpgradeTemp[] {
    // A talent number without a row drops out, because flatMap spreads the empty array into
    // nothing.
    return numbersOf(cardRow(this.getUseSubType(slot))?.p8).flatMap((talent) => rowOf(SkgmType.Talent, talent) ?? []);
  }

  getGroupGradeByType(group: number): number {
    return this.groupInfo[group] ?? 0;
  }

  // Royal soul, artifacts and treasures

  getRoyalGradeBySontype(skill: number): number {
    return this.royalSoulInfo.skills[skill] ?? 0;
  }

  getRSProBySontype(skill: number): number {
    return this.royalSoulInfo.progress[skill] ?? 0;
  }

  getRSPGBySontype(part: number): number {
    return this.royalSoulInfo.parts[part] ?? 0;
  }

  getSuitStarByType(piece: number): number {
    return this.treasureInfo[piece] ?? 0;
  }

  getSkgTreasureStar(treasure: number): number {
    return this.skgTreasure.stars[treasure] ?? 0;
  }

  getSkgZhuLingGrade(treasure: number): number {
    return this.skgTreasure.infusion[treasure] ?? 0;
  }

  getSkgTreaAllActSub(): number[] {
    // Object keys are strings, so they are turned back into numbers for callers that compare
    // treasures with ===.
    return Object.keys(this.skgTreasure.stars).map(Number);
  }

  getSkgTAllFightSub(): readonly number[] {
    return this.useSkgTrea;
  }

  getSkgTreaFightStatus(treasure: number): boolean {
    return this.useSkgTrea.includes(treasure);
  }

  // Attributes and power

  /** What the owned cards add to the player. */
  allAttrs(): MaybeAttrs[] {
    // Gives three entries for each owned card, so 4 cards make 12. Some may be undefined, where a
    // card has no such attributes, and readers of the list have to accept that.
    return this.ownedCards().flatMap((card) => [
      this.starAttrs(card),
      this.awakeAttrs(card),
      this.hongmengAttrs(card.sonType),
    ]);
  }

  getAllCap(): number {
    return sum(this.allAttrs().map(powerOf));
  }

  getStarCapByType(card: number): number {
    const row = cardRow(card);
    return row ? powerOf(this.starAttrs(row)) : 0;
  }

  getAwakeCap(slot: number): number {
    // Runs over all cards of the slot, not only the owned ones, whereas allAttrs counts awakening
    // for owned cards alone.
    return sum(this.getStarTempArr(slot).map((card) => powerOf(this.awakeAttrs(card))));
  }

  getHongmengCap(card: number): number {
    return powerOf(this.hongmengAttrs(card));
  }

  protected ownedCards(): UpgradeTemp[] {
    return rowsOf(SkgmType.Card).filter(({ sonType }) => this.getStarByType(sonType) > 0);
  }

  protected rateOf(card: UpgradeTemp): number {
    return starRate(card, this.getStarByType(card.sonType), this.getLegendSKgmGrade(card.sonType));
  }

  private starAttrs(card: UpgradeTemp): MaybeAttrs {
    if (!card.attrid || this.getStarByType(card.sonType) === 0) return undefined;
    // The template read is the one numbered just after the card's attrid: an attrid of 500 leads
    // to 501. The rate takes in both the star and the life grade.
    return AttributeUtil.getAttrTempByAttrId(card.attrid + 1, this.rateOf(card));
  }

  private awakeAttrs({ star: awakeSon }: UpgradeTemp): MaybeAttrs {
    // Here `star` is the table column that names the card's awake row, not the stars the player
    // has; a card without one cannot awaken.
    if (!awakeSon) return undefined;
    return AttributeUtil.getAttrByTemp(rowOf(SkgmType.Awake, awakeSon), this.getAwakeStar(awakeSon));
  }

  private hongmengAttrs(card: number): MaybeAttrs {
    return levelAttrs(rowOf(SkgmType.Hongmeng, card), this.getHongmengGrade(card));
  }
}
