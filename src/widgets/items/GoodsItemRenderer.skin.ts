import { group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "./GoodsItemView";

/** The side of an item icon within a list row or a crowded panel. */
export const COMPACT_ITEM_SIZE = 64;

function cellSkin(name: string, size?: number) {
  return skin(name, () => {
    const item = goodsItem(size ? { size } : {});
    return { root: group({ elastic: false }, item), parts: { item } };
  });
}

export const goodsCellSkin = cellSkin("GoodsItemRendererSkin");
export const compactGoodsCellSkin = cellSkin("GoodsItemRenderer2Skin", COMPACT_ITEM_SIZE);

export type GoodsCellParts = PartsOf<typeof goodsCellSkin>;
