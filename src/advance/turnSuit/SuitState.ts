import { type FetterMember, FetterStep } from "@/advance/shared/rules/fetterProgress";
import type { CardId } from "@/advance/shared/rules/lightRules";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, allowed, NO_SUCH_THING, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { SUIT_TYPE, suitKey } from "./protocol";

/** The kinds of step, as a row's `p1` names them. */
const SuitStep = { Stars: 1, Awake: 2 } as const;
/** The card codes of wings, artifact and fashion, in the order of a row's `p5`. */
export const MEMBER_TYPES = [153, 159, 156];

export interface OwnedCards {
  starOf(card: CardId): number;
  awakeStarOf(card: CardId): number;
}

/** The player's turn suits: each a pair of wings, an artifact and a fashion that grow together. */
export class SuitState {
  constructor(
    private readonly record: Readonly<Record<string, number>>,
    private readonly cards: OwnedCards,
  ) {}

  suits(): UpgradeTemp[] {
    return rowsOf(SUIT_TYPE);
  }

  getSuitGrade(suit: number): number {
    return this.record[suitKey(suit)] ?? 0;
  }

  /** The row of the next grade; at the top, of the last. */
  shownRow(suit: number): UpgradeTemp | undefined {
    const grade = this.getSuitGrade(suit);
    return rowOf(SUIT_TYPE, suit, grade + 1) ?? rowOf(SUIT_TYPE, suit, grade);
  }

  /** The stars that each member must have for a grade of the suit. */
  getNextNeedGrade(grade: number): number {
    return 2 * grade - 1;
  }

  stepOf(row: UpgradeTemp): number {
    return Number(row.p1) === SuitStep.Awake ? FetterStep.Awake : FetterStep.Stars;
  }

  /** Wings, artifact and fashion, each with whether it has done its share of the next grade. */
  members(suit: number): FetterMember[] {
    const row = this.shownRow(suit);
    if (!row) return [];
    const need = this.getNextNeedGrade(this.getSuitGrade(suit) + 1);
    const isReady = (card: CardId) =>
      this.stepOf(row) === FetterStep.Awake ? this.cards.awakeStarOf(card) > 0 : this.cards.starOf(card) >= need;
    return numbersOf(row.p5).map((sonType, index) => {
      const card = { masType: MEMBER_TYPES[index] ?? 0, sonType };
      return { card, ready: this.isAtTop(suit) || isReady(card) };
    });
  }

  isAtTop(suit: number): boolean {
    return this.getSuitGrade(suit) >= (rowOf(SUIT_TYPE, suit)?.maxgrade ?? 0);
  }

  raise(suit: number): Verdict {
    const members = this.members(suit);
    if (members.length === 0) return NO_SUCH_THING;
    if (this.isAtTop(suit)) return AT_THE_TOP;
    return members.every(({ ready }) => ready) ? allowed() : refused("public113");
  }

  wear(suit: number): Verdict {
    return this.getSuitGrade(suit) > 0 ? allowed() : refused("advance_not_active");
  }

  attrsOf(suit: number, grade = this.getSuitGrade(suit)): MaybeAttrs {
    const base = rowOf(SUIT_TYPE, suit)?.attrid;
    return base && grade > 0 ? AttributeUtil.getAttrTempByAttrId(base + 1, grade) : undefined;
  }
}
