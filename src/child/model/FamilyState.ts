import type { CardState } from "@/advance/shared/rules/CardState";
import { levelAttrs, powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import { type ChildShown, type FamilyRecord, WORK_PLACES } from "./protocol";

export const emptyFamily = (): FamilyRecord => ({ gear: {}, work: {} });

/** The cards of a family. */
export interface FamilyCards {
  children: CardState;
  weapons: CardState;
  wings: CardState;
  /** What a child gives by its stars, or by the godware whose look it is. */
  gainOf(child: UpgradeTemp): MaybeAttrs;
}

/** What the children wear, and where they work. The client and the sandbox read their records through it. */
export class FamilyState {
  constructor(
    readonly record: FamilyRecord,
    private readonly cards: FamilyCards,
  ) {}

  shown(child: number): ChildShown {
    return { s: child, g: this.cards.children.getStarGrade(child), ...this.record.gear[child] };
  }

  /** The place at which a child works; 0 for none. */
  placeOf(child: number): number {
    return WORK_PLACES.find((place) => this.record.work[place] === child) ?? 0;
  }

  /** By place. */
  atWork(): Record<number, ChildShown> {
    const filled = WORK_PLACES.flatMap((place) => {
      const child = this.record.work[place];
      return child ? [[place, this.shown(child)] as const] : [];
    });
    return Object.fromEntries(filled);
  }

  /** A child's own power with that of its gear. */
  powerOf(child: number): number {
    const { children, weapons, wings, gainOf } = this.cards;
    const { w = 0, wing = 0 } = this.record.gear[child] ?? {};
    return cardPower(children, child, gainOf) + cardPower(weapons, w) + cardPower(wings, wing);
  }

  /** The power that goes into the children's skill. */
  workPower(): number {
    return sumOf(Object.values(this.atWork()), ({ s }) => this.powerOf(s));
  }
}

function cardPower(
  cards: CardState,
  sonType: number,
  gainOf = (card: UpgradeTemp): MaybeAttrs => starAttrs(card, cards.getStarGrade(sonType)),
): number {
  const card = cards.cardRow(sonType);
  if (!card) return 0;
  const awake = levelAttrs(cards.awakeRow(sonType), cards.getAwakeStar(sonType));
  return powerOf(gainOf(card)) + powerOf(awake);
}
