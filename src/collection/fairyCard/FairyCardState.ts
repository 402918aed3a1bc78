import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, type CountOf, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { PER_MILLE } from "@/core/utils/shares";
import { calExpCost, calPrecent } from "./fairyCurves";
import { FAIRY_CARD, type FairyCardInfo } from "./protocol";

/** The items that a star takes. */
export const CARDS_PER_STAR = 50;
export const TOP_GRADE = 40;

const gradeKey = (card: number) => `grd_${card}`;
const starKey = (card: number) => `star_${card}`;

/** A player's fairy cards, and what may be raised. Client and sandbox read by it. */
export class FairyCardState {
  constructor(
    private readonly countOf: CountOf,
    readonly fairycard_info: FairyCardInfo = {},
  ) {}

  getCardGrade(card: number): number {
    return this.fairycard_info[gradeKey(card)] || 1;
  }

  getCardGradeActivity(card: number): boolean {
    return this.fairycard_info[gradeKey(card)] !== undefined;
  }

  getCardStar(card: number): number {
    return this.fairycard_info[starKey(card)] ?? 0;
  }

  getCardStarActivity(card: number): boolean {
    return this.fairycard_info[starKey(card)] !== undefined;
  }

  /** The power of a type's cards, from their stars and from their grades. */
  getAllCardCapByType(type: number): number {
    const { [`cap_us${type}`]: stars = 0, [`cap_up${type}`]: grades = 0 } = this.fairycard_info;
    return Math.round(stars + grades);
  }

  starVerdict(card: number): Verdict {
    const row = rowOf(FAIRY_CARD, card);
    if (!row) return NO_SUCH_THING;
    return this.getCardStar(card) < row.maxgrade ? priced(starCost(row), this.countOf) : AT_THE_TOP;
  }

  /** What the next grade takes: as many exp items as give its exp. */
  gradeCost(row: UpgradeTemp): GoodsAmount {
    const tid = Number(row.cost2);
    const exp = Number(TemplateManager.getGoodsTempsById(tid)?.p1 ?? 1);
    return { tid, count: Math.ceil(calExpCost(this.getCardGrade(row.sonType), row) / exp) };
  }

  gradeVerdict(card: number): Verdict {
    const row = rowOf(FAIRY_CARD, card);
    if (!row) return NO_SUCH_THING;
    if (this.getCardStar(card) === 0) return refused("fairycard_inactive");
    return this.getCardGrade(card) < TOP_GRADE ? priced(this.gradeCost(row), this.countOf) : AT_THE_TOP;
  }

  canGrow(card: number): boolean {
    return this.starVerdict(card).ok || this.gradeVerdict(card).ok;
  }

  /** Stars multiply a card's attributes, and its grade stretches them. */
  attrsOf(
    card: UpgradeTemp,
    star = this.getCardStar(card.sonType),
    grade = this.getCardGrade(card.sonType),
  ): MaybeAttrs {
    return firstOf(card.attrid, (star * calPrecent(grade, card)) / PER_MILLE);
  }

  allAttrs(): MaybeAttrs[] {
    return rowsOf(FAIRY_CARD).map((card) => this.attrsOf(card));
  }

  /** The record with its two power values brought up to date. */
  changed(card: number, raises: "grade" | "star"): FairyCardInfo {
    const change =
      raises === "grade"
        ? { [gradeKey(card)]: this.getCardGrade(card) + 1 }
        : { [starKey(card)]: this.getCardStar(card) + 1 };
    const next = new FairyCardState(this.countOf, { ...this.fairycard_info, ...change });
    const cards = rowsOf(FAIRY_CARD);
    const ofStars = sumOf(cards, (row) => powerOf(next.attrsOf(row, next.getCardStar(row.sonType), 1)));
    const total = sumOf(next.allAttrs(), powerOf);
    return { ...change, [`cap_us${FAIRY_CARD}`]: ofStars, [`cap_up${FAIRY_CARD}`]: total - ofStars };
  }

  /** First the cards that wait to be activated, then the player's own. */
  readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number =>
    this.rankOf(a) - this.rankOf(b) || (a.sort ?? 0) - (b.sort ?? 0);

  private rankOf(card: UpgradeTemp): number {
    if (this.getCardStar(card.sonType) > 0) return 1;
    return this.countOf(costOf(card).tid) >= CARDS_PER_STAR ? 0 : 2;
  }
}

export const starCost = (card: UpgradeTemp): GoodsAmount => ({ tid: costOf(card).tid, count: CARDS_PER_STAR });
