/*
 * Builds the list cells around an item icon: plain, compact, claimable and selectable. Each skin
 * exposes the icon as a part, which the renderer fills with goods.
 */
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { slotHighlight, tick } from "../theme";
import { cornerCount } from "./BaseItemView.skin";
import { goodsItem } from "./GoodsItemView";

/** The side of an item icon within a list row or a crowded panel. */
export const COMPACT_ITEM_SIZE = 64;

function cellSkin(name: string, size?: number) {
  return skin(name, () => {
    // Without a size the property is left out altogether, and the icon keeps its own scale.
    const item = goodsItem(size ? { size } : {});
    return { root: group({ elastic: false }, item), parts: { item } };
  });
}

export const goodsCellSkin = cellSkin("GoodsItemRendererSkin");
export const compactGoodsCellSkin = cellSkin("GoodsItemRenderer2Skin", COMPACT_ITEM_SIZE);

export type GoodsCellParts = PartsOf<typeof goodsCellSkin>;

export const claimableCellSkin = skin("MoonTreasureGoodsItem", () => {
  const item = goodsItem();
  const haveGetImg = tick({ ...CENTER, width: 44, height: 44 });
  // The tick is a sibling of the icon rather than its child, so greying the icon does not dim it.
  const mainGroup = group(item, haveGetImg);
  return { root: mainGroup, parts: { mainGroup, goodsItem: item, haveGetImg } };
});

export const selectableCellSkin = skin("NewGoodsSelectItemSkin", () => {
  // The icon's own count is switched off because the cell lays a separate one over it, which its
  // renderer writes; otherwise two counts would overlap in the same corner.
  const goodsIcon = goodsItem({ showNumTxt: false });
  const { numBg, numTxt: countTxt } = cornerCount();
  // Hidden until the `selected` state alters it, and last in the group so that it lies over icon
  // and count.
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group(goodsIcon, numBg, countTxt, highlight),
    parts: { goodsIcon, countTxt, numBg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});
