/*
 * Holds the rules of the body equipment: what a piece, a magic slot or the set's star needs to
 * rise, and which attributes they give. The functions keep no state; they take the player's record
 * and the count of held goods as arguments and read the rest from the upgrade table. Each verdict
 * rules out missing rows first, then the top grade or an unmet requirement, and looks at the price
 * last.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { costOf, numberGroupsOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type BodyEquip, RoadTrack } from "../protocol";

/**
 * Every fifth grade raises the price by one item: grades 1 to 4 take one each, grades 5 to 9 take
 * two.
 */
const GRADES_PER_ITEM_MORE = 5;

export const equipPieces = (): UpgradeTemp[] => rowsOf(RoadTrack.BodyEquip);
export const equipPiece = (sonType: number) => rowOf(RoadTrack.BodyEquip, sonType);

export const equipGrade = ({ grades }: BodyEquip, sonType: number): number => grades[sonType] ?? 0;

/** The items that take a piece to a grade. */
export const getFairyRoadEquipCost = (_piece: UpgradeTemp, grade: number): number =>
  1 + Math.floor(grade / GRADES_PER_ITEM_MORE);

/**
 * Expects the current grade and prices the next one. At grade 3 the target is 4, which costs 1 +
 * floor(4 / 5) = 1 item; at grade 4 the target is 5, which costs 2.
 */
export const equipCost = (piece: UpgradeTemp, grade: number): GoodsAmount => ({
  tid: costOf(piece).tid,
  count: getFairyRoadEquipCost(piece, grade + 1),
});

export function equipVerdict(equip: BodyEquip, piece: UpgradeTemp | undefined, countOf: CountOf): Verdict {
  if (!piece) return NO_SUCH_THING;
  const grade = equipGrade(equip, piece.sonType);
  // The top is tested before the price, so a finished piece is never reported as lacking goods.
  return grade >= piece.maxgrade ? AT_THE_TOP : priced(equipCost(piece, grade), countOf);
}

/** Pieces that have at least this grade. */
export const piecesAt = (equip: BodyEquip, grade: number): number =>
  equipPieces().filter(({ sonType }) => equipGrade(equip, sonType) >= grade).length;

// Magic slots

export interface MagicSlot {
  /** The grade of the piece at which it opens. */
  opensAt: number;
  cost: GoodsAmount;
}

/**
 * The slot index joins two columns: the first number of each group in `p5` is the opening grade,
 * and the number at the same place in `p6` is the count. If the third group starts with 20 and the
 * third count is 4, slot 2 opens at grade 20 and costs 4 items of `p4`. Slots count from 0.
 */
export function magicSlots(piece: UpgradeTemp): MagicSlot[] {
  const counts = numbersOf(piece.p6);
  return numberGroupsOf(piece.p5).map(([opensAt = 0], slot) => ({
    opensAt,
    cost: { tid: Number(piece.p4), count: counts[slot] ?? 0 },
  }));
}

/** The attribute records that a slot of the piece may draw. */
export const magicChoices = (piece: UpgradeTemp): number[] => numbersOf(piece.p7);

/**
 * Gives 0 both for an empty slot and for a piece that has no magic record yet.
 */
export const magicOf = ({ magic }: BodyEquip, sonType: number, slot: number): number => magic[sonType]?.[slot] ?? 0;

export function magicVerdict(
  equip: BodyEquip,
  piece: UpgradeTemp | undefined,
  slot: number,
  countOf: CountOf,
): Verdict {
  // Covers an unknown piece and a slot index beyond the piece's slots in one test.
  const magicSlot = piece && magicSlots(piece)[slot];
  if (!magicSlot) return NO_SUCH_THING;
  // The grade needed goes along with the refusal, to be filled into its text.
  if (equipGrade(equip, piece.sonType) < magicSlot.opensAt) return refused("public026", magicSlot.opensAt);
  return priced(magicSlot.cost, countOf);
}

// The set

/** The row of the next star, or that of the last one. */
export function nextStarRow({ star }: BodyEquip): UpgradeTemp | undefined {
  // Beyond the last star there is no next row, so the current one is returned. That lets
  // `starVerdict` compare the star with `maxgrade` and answer that the top is reached, where it
  // would otherwise find no row.
  return rowOf(RoadTrack.EquipSet, 1, star + 1) ?? rowOf(RoadTrack.EquipSet, 1, star);
}

export function starVerdict(equip: BodyEquip): Verdict {
  const row = nextStarRow(equip);
  if (!row) return NO_SUCH_THING;
  if (equip.star >= row.maxgrade) return AT_THE_TOP;
  const grade = Number(row.p1);
  // Raising the star counts no goods, only pieces. If `p1` is 10, every piece must have grade 10
  // or more; a single piece at 9 refuses, however high the others are.
  return piecesAt(equip, grade) >= equipPieces().length ? allowed() : refused("road_star_needs", grade);
}

/**
 * Collects one entry for each piece, one for each magic slot and one for the set. Entries may be
 * undefined, so whoever adds them up has to accept gaps.
 */
export function equipAttrs(equip: BodyEquip): MaybeAttrs[] {
  return [
    ...equipPieces().map((piece) => pieceAttrs(piece, equipGrade(equip, piece.sonType))),
    ...Object.values(equip.magic).flatMap((slots) =>
      slots.map((id) => AttributeUtil.getAttrTempByAttrId(id || undefined)),
    ),
    levelAttrs(rowOf(RoadTrack.EquipSet, 1), equip.star),
  ];
}

/** The first record of a piece, as many times over as it has grades. */
export function pieceAttrs({ attrid }: UpgradeTemp, grade: number): MaybeAttrs {
  // The records of a piece start one above its `attrid`: with 100 and grade 3, record 101 is
  // requested with a factor of 3. The test is against undefined, so an `attrid` of 0 would still
  // count.
  return attrid === undefined ? undefined : AttributeUtil.getAttrTempByAttrId(attrid + 1, grade);
}
