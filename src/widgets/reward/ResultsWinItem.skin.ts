import { column, FILL, group, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { RotateEffect } from "../effects/RotateEffect";
import { ONE_LINE, outlinedText } from "../theme";

export const ITEM = { width: 94, height: 92 };
const ICON = 70;

export const resultsWinItemSkin = skin("ResultsWinItem", () => {
  const item = goodsItem({ size: ICON });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 14, bold: false });
  const rays = new RotateEffect().set({ x: ITEM.width / 2, y: ICON / 2 });
  const mainGroup = column({ ...FILL, visible: false }, group({ includeInLayout: false }, rays), item, nameTxt);
  return { root: group(ITEM, mainGroup), parts: { mainGroup, rays, item, nameTxt } };
});
