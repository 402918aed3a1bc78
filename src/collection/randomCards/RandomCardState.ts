import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { sequence, sumOf } from "@/core/utils/lists";
import { affixAttrs, affixesOf, type RandomCardAttrVO } from "./affixes";
import { CARD_TYPES, type RandomCard, SLOTS, slotCode, slotOf, typeOf } from "./protocol";

export const cardTypes = (): readonly PrivilegeTemp[] =>
  PrivilegeTempCate.instance.getMasTypeTempByMas(CARD_TYPES) ?? [];

export const cardPower = ({ p6 }: RandomCard): number => Number(p6 ?? 0);
export const isPlaced = ({ p1 }: RandomCard): boolean => Boolean(p1);

/** The strongest first, and those in slots behind the others. */
export const sortByCap2 = (a: RandomCard, b: RandomCard): number =>
  Number(isPlaced(a)) - Number(isPlaced(b)) || cardPower(b) - cardPower(a);

/** Each placed star adds to the base of its type. */
function baseAttrs(type: number, stars: number): MaybeAttrs {
  const { p1 } = cardTypes().find(({ sonType }) => sonType === type) ?? {};
  return p1 && stars > 0 ? AttributeUtil.getAttrTempByAttrId(Number(p1), stars) : undefined;
}

/** A player's random cards: those that lie in the slots of their types, and the others. Client and server read by it. */
export class RandomCardState {
  constructor(private readonly all: () => readonly RandomCard[]) {}

  getAllCardByType(type: number): RandomCard[] {
    return this.all().filter(({ p2 }) => p2 === type);
  }

  getCardByTid(id: number | undefined): RandomCard | undefined {
    return this.all().find((card) => card.id === id);
  }

  cardIn(type: number, slot: number): RandomCard | undefined {
    return this.all().find(({ p1 }) => p1 === slotCode(type, slot));
  }

  placedIn(type: number): RandomCard[] {
    return sequence(SLOTS, 1).flatMap((slot) => this.cardIn(type, slot) ?? []);
  }

  /** Cards that may be combined, or placed. */
  spareCards(type?: number): RandomCard[] {
    return this.all().filter((card) => !isPlaced(card) && (type === undefined || card.p2 === type));
  }

  /** The cards of the slots as they would be once one has come and one has gone. */
  placedWith(type: number, added?: RandomCard, removed?: RandomCard): RandomCard[] {
    const kept = this.placedIn(type).filter(({ id }) => id !== removed?.id && id !== added?.id);
    return added ? [...kept, added] : kept;
  }

  getAttrDataByInfo(card: RandomCard): RandomCardAttrVO[] {
    return affixesOf(card);
  }

  getAllAttrByType(type: number, added?: RandomCard, removed?: RandomCard): RandomCardAttrVO[] {
    return this.placedWith(type, added, removed).flatMap((card) => affixesOf(card));
  }

  getBaseAttrByType(type: number, cards = this.placedIn(type)): MaybeAttrs {
    const stars = sumOf(cards, ({ p3 = 0 }) => p3);
    return baseAttrs(type, stars);
  }

  getCapByType(type: number, added?: RandomCard, removed?: RandomCard): number {
    return this.capWith(type, this.placedWith(type, added, removed));
  }

  /** The power of a type with these cards in its slots. */
  capWith(type: number, cards: RandomCard[]): number {
    return powerOf(this.getBaseAttrByType(type, cards)) + sumOf(cards, cardPower);
  }

  /** The cards that make a type strongest: in a slot, stars count besides the affixes. */
  bestOf(type: number): RandomCard[] {
    const starPower = powerOf(baseAttrs(type, 1));
    const worth = (card: RandomCard): number => cardPower(card) + starPower * (card.p3 ?? 0);
    return this.getAllCardByType(type)
      .sort((a, b) => worth(b) - worth(a))
      .slice(0, SLOTS);
  }

  /** Whether other cards would make a type stronger. */
  canImprove(type: number): boolean {
    return this.capWith(type, this.bestOf(type)) > this.getCapByType(type);
  }

  allAttrs(): MaybeAttrs[] {
    return cardTypes().flatMap(({ sonType }) => [
      this.getBaseAttrByType(sonType),
      ...this.getAllAttrByType(sonType).map(affixAttrs),
    ]);
  }
}

export const placeOf = ({ p1 = 0 }: RandomCard): { type: number; slot: number } => ({
  type: typeOf(p1),
  slot: slotOf(p1),
});

/** The power that a new or changed card gets. */
export const worthOfAffixes = (affixes: readonly RandomCardAttrVO[]): number =>
  Math.round(powerOf(sumAttrs(affixes.map(affixAttrs))));
