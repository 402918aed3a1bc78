import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { MarkCorner, type TypeMark } from "@/widgets/items/typeMarks";
import { ownerOf } from "./growthOwners";

/** Tells by a character in the corner of a card's icon which system the card is for. */
export function cardMark({ templateInfo }: GoodsInfo): TypeMark | undefined {
  const { cards } = ownerOf(templateInfo?.masttype ?? 0);
  return cards && { icon: cards.system.name, dir: MarkCorner.BottomLeft };
}
