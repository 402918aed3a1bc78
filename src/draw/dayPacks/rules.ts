import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";

/** The first pack of a series. Whoever buys it gets all the others for nothing. */
export const bigPack = (mastype: number): GiftPackTemp | undefined =>
  IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype)[0];

/** Whether the pack comes for nothing now. */
export function isIncluded(pack: GiftPackTemp, isBought: (pack: GiftPackTemp) => boolean): boolean {
  const big = bigPack(pack.mastype);
  return big !== undefined && big.tid !== pack.tid && isBought(big) && !isBought(pack);
}
