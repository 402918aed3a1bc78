/*
 * Decides which gifts belong to a card's story or to a group and whether they can be taken.
 * giftsOf finds the packs, giftVerdict judges one of them against the player's records, and
 * hasGift asks that verdict for each pack, so a red dot and a claim that use them follow the same
 * rule.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { allowed, NO_SUCH_THING, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GiftKind, SkgmType } from "../model/protocol";
import type { SkgmCardState } from "./state/SkgmCardState";

/** The gifts of a card's story or of a group. */
export function giftsOf(kind: GiftKind, sonType: number): GiftPackTemp[] {
  // The row's p3 names its line of gifts. A missing row, or a p3 that is empty or 0, gives no
  // gifts.
  const line = rowOf(kind === GiftKind.Story ? SkgmType.Card : SkgmType.Group, sonType)?.p3;
  return line ? IndulgenceGiftCate.instance.getTempByMasAndsontype(kind, Number(line)) : [];
}

/**
 * Whatever is not a story is read as a group, here and in isGiftTaken.
 */
const levelOf = (state: SkgmCardState, kind: GiftKind, sonType: number): number =>
  kind === GiftKind.Story ? state.getStarByType(sonType) : state.getGroupGradeByType(sonType);

export const isGiftTaken = (state: SkgmCardState, kind: GiftKind, sonType: number, gift: number): boolean =>
  kind === GiftKind.Story ? state.getSkgPackStatus(sonType, gift) : state.getSkgmFetterPackStatus(sonType, gift);

/** A gift waits for so many stars of its card, or grades of its group. */
export function giftVerdict(state: SkgmCardState, kind: GiftKind, sonType: number, gift: number): Verdict {
  // A gift is known by its p1, which is also the number under which it is marked as taken.
  const pack = giftsOf(kind, sonType).find(({ p1 }) => p1 === gift);
  if (!pack) return NO_SUCH_THING;
  // This comes before the level test, so a gift already taken is reported as taken and not as
  // waiting.
  if (isGiftTaken(state, kind, sonType, gift)) return refused("advance_gift_taken");
  // Reaching the level exactly is enough: with a value1 of 5, four stars still wait and five are
  // allowed. A pack without value1 needs no level.
  return levelOf(state, kind, sonType) >= (pack.value1 ?? 0) ? allowed() : refused("skgm_gift_waits");
}

export const hasGift = (state: SkgmCardState, kind: GiftKind, sonType: number): boolean =>
  giftsOf(kind, sonType).some(({ p1 = 0 }) => giftVerdict(state, kind, sonType, p1).ok);

/**
 * The preview is looked up by this text, so its parts and their order must match the key under
 * which the goods are listed.
 */
export const awakeningPreviewKey = (card: number): string => `awake_${SkgmType.Card}_${card}`;

/** What each awakening of a companion earns besides its attributes. */
export const awakeningGift = (card: number): GoodsAmount[] => previewGoods(awakeningPreviewKey(card));
