/*
 * Lays out a shop cell as a panel of name, goods, limit text and one slot for the price button or
 * the stamp. The corner label is a sibling of the panel, so it takes no room in the panel's
 * column.
 */
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { priceButton } from "../buttons/SimpleEffectBtn3";
import { caption, colors, hint, ONE_LINE, panel, pill, stamp, textSizes, valueText } from "../theme";

export const shopCellSkin = skin("BaseShopItem", () => {
  const nameLab = valueText(ONE_LINE);
  const item = goodsItem();
  const limitLab = hint({ ...ONE_LINE, height: 20 });
  const buyBtn = priceButton({ width: 132, height: 42, effVisible: false });
  // `dataChanged` gives this and the button opposite `visible` values, so the slot shows one of
  // them once the cell has data.
  const endImg = stamp("shop_sold_out", "red", CENTER);
  const labelTxt = caption({ ...ONE_LINE, size: textSizes.tiny, textColor: colors.textGold });
  const labelImg = pill({ left: 3, top: 36, height: 22, padding: [0, 4], visible: false }, labelTxt);
  const cell = panel(
    { width: 160, padding: [10, 8], gap: 6 },
    nameLab,
    item,
    limitLab,
    group({ width: 132, height: 42 }, buyBtn, endImg),
  );
  return {
    root: group(cell, labelImg),
    parts: { nameLab, goodsItem: item, limitLab, labelImg, labelTxt, buyBtn, endImg },
  };
});

export type ShopCellParts = PartsOf<typeof shopCellSkin>;
