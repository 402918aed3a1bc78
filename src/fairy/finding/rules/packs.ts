import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";

/** The master type of the fairies' packs. Each names its fairy by the son type, and her star by `p1`. */
export const FAIRY_PACKS = 31691;

export const starOfPack = ({ p1 = 1 }: GiftPackTemp): number => p1;

/** The packs that a fairy has brought so far. */
export const fairyPacks = (fairy: number, star: number): GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(FAIRY_PACKS, fairy).filter((pack) => starOfPack(pack) <= star);

/** The star that brings the next one. */
export const nextPackStar = (fairy: number, star: number): number | undefined =>
  IndulgenceGiftCate.instance
    .getTempByMasAndsontype(FAIRY_PACKS, fairy)
    .map(starOfPack)
    .find((needed) => needed > star);
