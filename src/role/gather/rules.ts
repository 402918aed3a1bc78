import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { ALL_PIECES, type BySuit } from "./protocol";
import { type SuitTemp, SuitType } from "./SuitTempCate";

export const PARTS = GoodsSonTypeArray.EQUIP_TYPE_ARRAY;
export const STAGES = 5;
const PIECES_PER_STAGE = 2;
const FIRST_PART = 2001;
/** A `p8` up to this is a flag, and one above it a number of turn-ups. */
const LAST_FLAG = 9;

export const suitsOfType = (suitType: number): SuitTemp[] =>
  TemplateManager.getRows("suittemp").filter(({ type }) => type === suitType);

/** In the order in which they are collected. */
export const gatherSuits = (): SuitTemp[] => suitsOfType(SuitType.Gather);

export const pieceOf = (suit: SuitTemp, part: number): number => suit[`item${part - FIRST_PART + 1}`] ?? 0;
export const pieceBit = (part: number): number => 1 << (part - FIRST_PART);
export const hasPiece = (mask: number, part: number): boolean => mask === ALL_PIECES || (mask & pieceBit(part)) !== 0;
export const pieceCount = (mask: number): number => PARTS.filter((part) => hasPiece(mask, part)).length;
export const piecesForNext = (claimed: number): number => (claimed + 1) * PIECES_PER_STAGE;

export const isListed = ({ p8 = 0 }: SuitTemp, turnups: number): boolean => p8 <= LAST_FLAG || turnups >= p8;

/** The attribute records by stage. The last stage has none. */
export const bonusesOf = ({ p3, p4, p5, p6 }: SuitTemp): number[] => [p3, p4, p5, p6];

export function claimedBonuses(stages: BySuit): number[] {
  return gatherSuits().flatMap((suit) => bonusesOf(suit).slice(0, stages[suit.tid] ?? 0));
}

/** The first suit that is not complete. */
export function currentSuit(stages: BySuit): SuitTemp | undefined {
  return gatherSuits().find(({ tid }) => (stages[tid] ?? 0) < STAGES);
}
