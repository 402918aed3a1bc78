import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { type BoxHall, CHOICES, THING_BOX_TYPE } from "./protocol";

export const boxesIn = ({ place }: BoxHall): GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(THING_BOX_TYPE, place);

/** What opens a box: the "coin,count" of its `p5`. */
export function boxCost({ p5 }: GiftPackTemp): GoodsAmount {
  const [tid = 0, count = 0] = String(p5 ?? "")
    .split(",")
    .map(Number);
  return { tid, count };
}

/** The goods among which the player chooses. */
export const boxGoods = ({ p3 }: GiftPackTemp): GoodsAmount[] => previewGoods(p3);

/** Whether these may go on the wheel: as many as it takes, of the box, and each once. */
export function isFullChoice(box: GiftPackTemp, chosen: readonly number[]): boolean {
  const offered = boxGoods(box).map(({ tid }) => tid);
  return new Set(chosen).size === CHOICES && chosen.length === CHOICES && chosen.every((tid) => offered.includes(tid));
}

export const openingsLeft = ({ p1 = 0 }: GiftPackTemp, today: number): number => Math.max(0, p1 - today);
