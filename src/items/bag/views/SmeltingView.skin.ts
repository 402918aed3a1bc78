/*
 * Lays out the furnace: the essence limit and the coins on top, the scrolling grid in the middle,
 * then a hint, the side buttons and the smelting button. It holds no behaviour; `SmeltingView`
 * fills the texts, decides which optional parts are visible and binds the taps.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { COVER, column, FILL, group, image, row, scroller, skin, spacer, tileList } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  bodyText,
  caption,
  footer,
  hint,
  insetPanel,
  page,
  pill,
  primaryButton,
  roundButton,
  smallButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { SmeltGoods } from "../rules";
import { SmeltingItem } from "./SmeltingItem";

/**
 * With the least of 25 cells this makes five full rows. `SmeltingView` pads by the same number.
 */
export const FURNACE_COLUMNS = 5;

export const smeltingViewSkin = skin("SmeltingView", () => {
  const coinTxt = valueText();
  const coins = pill(smallIcon({ goodsTid: SmeltGoods.coin }), coinTxt);
  const limitLab = caption();
  const limitTxt = bodyText();
  // Grouped so that the icon and both texts can be hidden together when no privilege row sets a
  // limit.
  const limitGroup = row(
    { gap: spacing.md },
    goodsItem({ size: 56, data: new GoodsInfo(SmeltGoods.essence, 1) }),
    column({ gap: 2 }, limitLab, limitTxt),
  );
  const equipList = tileList({
    renderer: SmeltingItem,
    columns: FURNACE_COLUMNS,
    gap: 12,
    lineGap: 10,
    justify: "center",
  });
  const shopBtn = smallButton("smelting_shop");
  // Has no label here, because `showPet` in `SmeltingView` sets it along with the visibility.
  const petBtn = smallButton();
  const packBtn = roundButton(advanceArt("pack"), "smelting_pack", { left: 20, bottom: 22 });
  const smeltBtn = primaryButton("smelting8");
  const body = page(
    row({ height: 60 }, limitGroup, spacer(), coins),
    insetPanel({ flex: 1 }, scroller({ flex: 1 }, equipList)),
    hint("smelting45", { textAlign: "center" }),
    row({ justify: "center", gap: spacing.md }, shopBtn, petBtn),
    footer(smeltBtn),
  );
  // Children are drawn in order: the background first, the pack button last, so that it floats
  // above the body at its own corner instead of taking a place in the column.
  return {
    root: group(FILL, image("bag_smelting_bg1_jpg", COVER), body, packBtn),
    parts: { coinTxt, limitGroup, limitLab, limitTxt, equipList, shopBtn, petBtn, packBtn, smeltBtn },
  };
});
