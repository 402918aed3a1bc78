import { GoodsMasterType, pieceId } from "@/core/goods/goodsKinds";

/** From this chapter on there are random cards. */
export const RANDOM_CARD_CHAPTER = 82;
export const TYPES = 4;

const SON_TYPE = GoodsMasterType.RandomCard * 1000 + 1;

/** The goods of which all cards of a type are. */
export const randomCardOf = (type: number): number => pieceId(SON_TYPE, type);
