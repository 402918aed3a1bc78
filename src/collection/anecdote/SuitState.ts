import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { modelUpStar } from "@/advance/shared/rules/curves";
import { costOf, numberGroupsOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { type CountOf, lacking, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { isAttrKey } from "@/core/attributes/attributeKeys";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { UpgradeTemplate } from "@/core/config/UpgradeTemplate";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { sumOf } from "@/core/utils/lists";
import { PER_MILLE } from "@/core/utils/shares";
import { AnecdoteMaster, type SuitRecord } from "./protocol";

export interface SuitMasters {
  card: number;
  suit: number;
}

/** How far a card has come: its star, and what it has been fed since. */
export interface CardGrowth {
  star: number;
  exp: number;
}

/** The steps of a suit, from the first on. */
export function stepsOf(suit: UpgradeTemp): UpgradeTemp[] {
  return Object.values(UpgradeTempCate.getSubTempByMasType(suit.masType)?.[suit.sonType] ?? {});
}

/** What a suit gives at one of its steps. */
export const stepAttrs = (step: UpgradeTemp): MaybeAttrs =>
  AttributeUtil.getAttrByTemp(step, UpgradeTemplate.getGradeByTid(step.tid));

/** A card's talents are in its `p5`, as "place,talent|…". */
export function talentsOf(card: UpgradeTemp): UpgradeTemp[] {
  return numberGroupsOf(card.p5).flatMap(([, talent = 0]) => rowOf(AnecdoteMaster.Talent, talent) ?? []);
}

/** The feedings that lead from a star to the next. */
export const feedingsTo = (star: number): number => modelUpStar(star);

/**
 * Cards that grow star by star and belong to suits, whose steps are reached by the number of cards that the player
 * has. Client and server judge by the same state.
 */
export class SuitState {
  constructor(
    readonly masters: SuitMasters,
    private readonly countOf: CountOf,
    protected readonly record: SuitRecord = {},
  ) {}

  /** 0 while the card is not owned. */
  getShanhaiStarGrade(card: number): number {
    return this.record[`star_${card}`] ?? 0;
  }

  getShanhaiStarExp(card: number): number {
    return this.record[`exp_${card}`] ?? 0;
  }

  getShanhaiStarCap(card: number): number {
    return this.record[`cstar_${card}`] ?? 0;
  }

  getShanhaiSuitGrade(suit: number): number {
    return this.record[`grp_${suit}`] ?? 0;
  }

  getShanhaiSkillGrade(sonType: number): number {
    return this.record[`grd_${sonType}`] ?? 0;
  }

  /** The suits of a page, or of all pages. A hidden one shows once the player has, or could have, a card of it. */
  getSuitTempArrByType(suitMaster = this.masters.suit, page?: number): UpgradeTemp[] {
    return rowsOf(suitMaster).filter(
      ({ sonType, hide, p4 }) => (!hide || this.isDipslayTog(sonType)) && (page === undefined || Number(p4) === page),
    );
  }

  getCardList(cardMaster: number, suit: number): UpgradeTemp[] {
    return rowsOf(cardMaster).filter(({ hide, p1 }) => !hide && Number(p1) === suit);
  }

  readonly sortShanhaiSuit = (a: UpgradeTemp, b: UpgradeTemp): number => ((a.sort ?? 0) < (b.sort ?? 0) ? -1 : 1);

  getSuitCardCount(suit: number, cardMaster = this.masters.card): number {
    return this.getCardList(cardMaster, suit).filter(({ sonType }) => this.getShanhaiStarGrade(sonType) > 0).length;
  }

  isDipslayTog(suit: number): boolean {
    return this.getCardList(this.masters.card, suit).some(
      (card) => this.countOf(costOf(card).tid) > 0 || this.getShanhaiStarGrade(card.sonType) > 0,
    );
  }

  /** The first star that a talent still waits for, or nothing once it is learnt. */
  missingStar(card: number, talent: UpgradeTemp): number | undefined {
    const star = this.getShanhaiStarGrade(card);
    return numberGroupsOf(talent.p5).find(([needed = 0]) => star < needed)?.[0];
  }

  starVerdict(card: UpgradeTemp): Verdict {
    return this.getShanhaiStarGrade(card.sonType) >= card.maxgrade
      ? refused("public223")
      : priced(costOf(card), this.countOf);
  }

  canGrow(card: UpgradeTemp): boolean {
    return this.starVerdict(card).ok;
  }

  canSuitGrow(suit: number, cardMaster = this.masters.card): boolean {
    return this.getCardList(cardMaster, suit).some((card) => this.canGrow(card));
  }

  /** Every card has its last star. */
  isSuitFull(suit: number): boolean {
    return this.getCardList(this.masters.card, suit).every(
      ({ sonType, maxgrade }) => this.getShanhaiStarGrade(sonType) >= maxgrade,
    );
  }

  /** All that the cards of a suit can be fed now. */
  suitVerdict(suit: number): Verdict {
    const cards = this.getCardList(this.masters.card, suit);
    const cost = cards.map((card) => this.feedOf(card)).filter(({ count }) => count > 0);
    const hungry = cards.find((card) => this.getShanhaiStarGrade(card.sonType) < card.maxgrade);
    if (cost.length > 0) return { ok: true, cost };
    return hungry ? lacking(costOf(hungry)) : refused("public223");
  }

  /** What a card makes of so many feedings. The first one gives it its first star. */
  grownBy({ sonType, maxgrade }: UpgradeTemp, feedings: number): CardGrowth {
    let star = this.getShanhaiStarGrade(sonType);
    let exp = this.getShanhaiStarExp(sonType) + feedings;
    while (star < maxgrade && exp >= (star === 0 ? 1 : feedingsTo(star))) {
      exp -= star === 0 ? 1 : feedingsTo(star);
      star++;
    }
    return { star, exp: star < maxgrade ? exp : 0 };
  }

  /** What one card can take of its item: whole feedings, and no more than lead to its last star. */
  feedOf(card: UpgradeTemp): GoodsAmount {
    const { tid, count } = costOf(card);
    const held = Math.floor(this.countOf(tid) / count);
    return { tid, count: Math.min(held, this.roomOf(card)) * count };
  }

  cardAttrs(
    { attrext, attrid2, sonType }: UpgradeTemp,
    star = Math.max(1, this.getShanhaiStarGrade(sonType)),
  ): MaybeAttrs {
    return attrext ? firstOf(attrext) : firstOf(attrid2, star);
  }

  /** The step that a suit has reached with the cards that the player has. */
  suitGradeNow(suit: UpgradeTemp): number {
    const owned = this.getSuitCardCount(suit.sonType);
    return stepsOf(suit).filter(({ p6 }) => owned >= Number(p6)).length;
  }

  /** What the suits' steps add to an attribute of the cards, as a fraction. */
  getAnecdoteSuitAddValue(suitMaster: number, attribute: string): number {
    const added = this.reachedSteps(suitMaster).map(({ p7 }) => String(p7 ?? "").split(ComConst.SPL1));
    return sumOf(added, ([key, perMille]) => (key === attribute ? Number(perMille) : 0)) / PER_MILLE;
  }

  /** All that the collection gives: its cards, their talents and the suits' steps. */
  allAttrs(): MaybeAttrs[] {
    const owned = rowsOf(this.masters.card).filter(({ sonType }) => this.getShanhaiStarGrade(sonType) > 0);
    const cards = sumAttrs(owned.map((card) => this.cardAttrs(card)));
    const steps = this.reachedSteps(this.masters.suit);
    const raised = new Set(steps.map(({ p7 }) => String(p7).split(ComConst.SPL1)[0] ?? "").filter(isAttrKey));
    const bonus = [...raised].map((key) => [
      key,
      Math.round(cards[key] * this.getAnecdoteSuitAddValue(this.masters.suit, key)),
    ]);
    const learnt = owned.flatMap((card) =>
      talentsOf(card).filter((talent) => this.missingStar(card.sonType, talent) === undefined),
    );
    return [cards, Object.fromEntries(bonus), ...learnt.map(({ attrid }) => firstOf(attrid)), ...steps.map(stepAttrs)];
  }

  private reachedSteps(suitMaster: number): UpgradeTemp[] {
    return rowsOf(suitMaster).flatMap((suit) => stepsOf(suit).slice(0, this.getShanhaiSuitGrade(suit.sonType)));
  }

  private roomOf({ sonType, maxgrade }: UpgradeTemp): number {
    let room = -this.getShanhaiStarExp(sonType);
    for (let star = this.getShanhaiStarGrade(sonType); star < maxgrade; star++)
      room += star === 0 ? 1 : feedingsTo(star);
    return Math.max(0, room);
  }
}
