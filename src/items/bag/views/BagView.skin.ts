/*
 * Lays out the bag page: filter buttons on top, the scrolling grid taking the remaining height,
 * and capacity text and smelting button below. `BagView` fills and drives the parts returned here.
 */
import { list, row, scroller, skin, spacer, tileList } from "@/engine";
import { caption, page, primaryButton } from "@/widgets/theme";
import { BagItemView } from "./BagItemView";
import { BagSectionItem } from "./BagSectionItem";

/**
 * `BagView` pads its cells to whole rows of this width, so both must use the same number.
 */
export const BAG_COLUMNS = 6;

export const bagViewSkin = skin("BagView", () => {
  const sections = list({ renderer: BagSectionItem, horizontal: true, requireSelection: true, gap: 5 });
  const goodsList = tileList({
    renderer: BagItemView,
    columns: BAG_COLUMNS,
    gap: 5,
    lineGap: 8,
    padding: { top: 6, right: 5, bottom: 6 },
  });
  const goodsScroller = scroller({ flex: 1 }, goodsList);
  const capacityTxt = caption();
  const smeltAllBtn = primaryButton("bag_smelt_all");
  return {
    root: page({ gap: 8 }, sections, goodsScroller, row(capacityTxt, spacer(), smeltAllBtn)),
    parts: { sections, goodsList, goodsScroller, capacityTxt, smeltAllBtn },
  };
});
