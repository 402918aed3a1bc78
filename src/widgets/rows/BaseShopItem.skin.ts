import { CENTER, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { priceButton } from "../buttons/SimpleEffectBtn3";
import { hint, ONE_LINE, panel, stamp, valueText } from "../theme";

export const shopCellSkin = skin("BaseShopItem", () => {
  const nameLab = valueText(ONE_LINE);
  const item = goodsItem();
  const limitLab = hint({ ...ONE_LINE, height: 20 });
  const buyBtn = priceButton({ width: 132, height: 42, effVisible: false });
  const endImg = stamp("shop_sold_out", "red", CENTER);
  const root = panel(
    { width: 160, padding: [10, 8], gap: 6 },
    nameLab,
    item,
    limitLab,
    group({ width: 132, height: 42 }, buyBtn, endImg),
  );
  return { root, parts: { nameLab, goodsItem: item, limitLab, buyBtn, endImg } };
});

export type ShopCellParts = PartsOf<typeof shopCellSkin>;
