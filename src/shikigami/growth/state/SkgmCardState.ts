import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { allowed, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { starSignFactor } from "@/advance/shared/starSignFactor";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import { activationGift } from "@/guide/gradeReward/rules";
import { SkgmType } from "../../model/protocol";
import { cardRow, presentRow, slotOf } from "../../model/rules";
import { skgmFormulas } from "../formulas";
import { starRate } from "../rules";
import { bonusesAt, grownAttrs, totalPower } from "./grownAttrs";
import { SlotState, slotAttrs } from "./SlotState";

/** The cards, with their stars, awakening, life grades and hongmeng bodies; their groups; and the gifts of both. */
export class SkgmCardState extends SlotState {
  /** 0 for a card that is not owned. */
  getStarByType(card: number): number {
    return this.upstarInfo[card] ?? 0;
  }

  getStarTempArr(slot: number): UpgradeTemp[] {
    return rowsOf(SkgmType.Card).filter((card) => slotOf(card) === slot);
  }

  getAllActiveSubByType(slot: number): UpgradeTemp[] {
    return this.ownedCards().filter((card) => slotOf(card) === slot);
  }

  /** The rarest card that the slot could take. */
  getStarTemp(slot: number): UpgradeTemp | undefined {
    const rarest = (best: UpgradeTemp, card: UpgradeTemp) =>
      this.getLegendSkgmQua(card) > this.getLegendSkgmQua(best) ? card : best;
    const [first, ...others] = this.getAllActiveSubByType(slot);
    return first && others.reduce(rarest, first);
  }

  /** Activating a slot is free, but it takes a card. */
  activateVerdict(slot: number): Verdict {
    if (this.getGradeByType(slot) > 0) return refused("shikigami_slot_active");
    return this.getStarTemp(slot) ? allowed() : refused("shikigami_slot_empty");
  }

  getActiveSkgNum(): number {
    return this.ownedCards().length;
  }

  getAwakeStar(awakeSon: number): number {
    return this.awakeTalent.stars[awakeSon] ?? 0;
  }

  getLegendSKgmGrade(card: number): number {
    return this.lifeGrades[card] ?? 0;
  }

  /** The quality of a card in its present life, with what the inheritance has added. */
  getLegendSkgmQua(card: UpgradeTemp): number {
    const { qua = 0 } = presentRow(card, this.getLegendSKgmGrade(card.sonType));
    return qua + (this.raisedCards[card.sonType] ?? 0);
  }

  getHongmengGrade(card: number): number {
    return this.hongmengInfo[card] ?? 0;
  }

  getGroupGradeByType(group: number): number {
    return this.groupInfo[group] ?? 0;
  }

  // Gifts

  /** 1 when a card or a treasure has no activation gift left to take. */
  canGetReward(masType: number, sonType: number): number {
    const taken = masType === SkgmType.Treasure ? this.treasureGifts : this.takenGifts;
    const gift = activationGift(masType, rowOf(masType, sonType)?.qua);
    return Number(gift.length === 0 || taken.includes(sonType));
  }

  /** Whether a gift of the card's story is claimed. */
  getSkgPackStatus(card: number, pack: number): boolean {
    return this.storyPacks[card]?.includes(pack) ?? false;
  }

  getSkgmFetterPackStatus(group: number, pack: number): boolean {
    return this.fetterPacks[group]?.includes(pack) ?? false;
  }

  // Attributes and power

  /** What the shikigami add to the player. */
  allAttrs(): MaybeAttrs[] {
    return [
      ...rowsOf(SkgmType.Slot).flatMap(({ sonType }) => this.attrsOfSlot(sonType)),
      ...rowsOf(SkgmType.Group).map((group) => levelAttrs(group, this.getGroupGradeByType(group.sonType))),
    ];
  }

  /** What a slot gives by its level and its cards. */
  attrsOfSlot(slot: number): MaybeAttrs[] {
    const ofLevel = slotAttrs(rowOf(SkgmType.Slot, slot), this.getGradeByType(slot));
    return [ofLevel, ...this.getAllActiveSubByType(slot).flatMap((card) => this.attrsOfCard(card))];
  }

  /** What a card gives by its stars, its awakening and its hongmeng body. */
  attrsOfCard(card: UpgradeTemp): MaybeAttrs[] {
    return [this.starAttrs(card), this.awakeAttrs(card), ...this.hongmengAttrs(card.sonType)];
  }

  /** The same; before the card is owned, what its first star will give. */
  shownAttrs(card: UpgradeTemp): MaybeAttrs[] {
    if (this.getStarByType(card.sonType) > 0) return this.attrsOfCard(card);
    return [this.starAttrs(card, 1)];
  }

  getCardCap(card: UpgradeTemp): number {
    return totalPower(this.shownAttrs(card));
  }

  /** Not every card has a hongmeng body. */
  hasHongmeng(card: number): boolean {
    return rowOf(SkgmType.Hongmeng, card) !== undefined;
  }

  getSlotCap(slot: number): number {
    return totalPower(this.attrsOfSlot(slot));
  }

  getStarCapByType(card: number): number {
    const row = cardRow(card);
    return row ? powerOf(this.starAttrs(row)) : 0;
  }

  getSkgmGodForce(card: number): number {
    const row = cardRow(card);
    if (!row) return 0;
    const ofAwakening = levelAttrs(rowOf(SkgmType.Awake, card), this.getAwakeStar(card))?.god_force ?? 0;
    return Math.round(this.godForceOfStars(row) * starSignFactor(row)) + ofAwakening;
  }

  godForceOfCards(): number {
    return sumOf(this.ownedCards(), ({ sonType }) => this.getSkgmGodForce(sonType));
  }

  /** The god force that the cards of the star signs have by a step of the star-sign skill. */
  godForceOfSigns(step: number): number {
    return sumOf(this.ownedCards(), (card) =>
      Math.round(this.godForceOfStars(card) * (starSignFactor(card, step) - 1)),
    );
  }

  private godForceOfStars(card: UpgradeTemp, star = this.getStarByType(card.sonType)): number {
    return Math.floor((levelAttrs(card, 1)?.god_force ?? 0) * this.rateOf(card, star));
  }

  getAwakeCap(slot: number): number {
    return totalPower(this.getStarTempArr(slot).map((card) => this.awakeAttrs(card)));
  }

  getHongmengCap(card: number): number {
    return totalPower(this.hongmengAttrs(card));
  }

  protected ownedCards(): UpgradeTemp[] {
    return rowsOf(SkgmType.Card).filter(({ sonType }) => this.getStarByType(sonType) > 0);
  }

  private rateOf(card: UpgradeTemp, star: number): number {
    return starRate(card, star, this.getLegendSKgmGrade(card.sonType));
  }

  /** What a card gives by its stars, or would by others. */
  starAttrs(card: UpgradeTemp, star = this.getStarByType(card.sonType)): MaybeAttrs {
    if (!card.attrid || star === 0) return undefined;
    const attrs = AttributeUtil.getAttrTempByAttrId(card.attrid + 1, this.rateOf(card, star));
    // As much as the card shows, which drops fractions.
    return attrs && { ...attrs, god_force: this.godForceOfStars(card, star) };
  }

  private awakeAttrs({ star: awakeSon }: UpgradeTemp): MaybeAttrs {
    if (!awakeSon) return undefined;
    return AttributeUtil.getAttrByTemp(rowOf(SkgmType.Awake, awakeSon), this.getAwakeStar(awakeSon));
  }

  /** What each grade and each step of a card's hongmeng body give. */
  hongmengAttrs(card: number): MaybeAttrs[] {
    const row = rowOf(SkgmType.Hongmeng, card);
    const grade = this.getHongmengGrade(card);
    return [
      grownAttrs(row?.attrid, grade, skgmFormulas.getColleciontSSUpAttr),
      grownAttrs(row?.attrid2, bonusesAt(grade)),
    ];
  }
}
