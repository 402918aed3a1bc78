/*
 * Looks up the gift packs of the defence by main and son type, afresh on each call.
 */
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { PackType } from "@/shop/packs/rules";

/** The son type of its packs. */
export const DEFENCE_GIFT = 10;

export const defenceGifts = (): GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(PackType.Target, DEFENCE_GIFT);
