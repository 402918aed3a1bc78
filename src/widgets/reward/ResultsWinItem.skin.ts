import { column, FILL, group, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { ONE_LINE, outlinedText } from "../theme";

export const ITEM = { width: 94, height: 92 };

export const resultsWinItemSkin = skin("ResultsWinItem", () => {
  const item = goodsItem({ size: 70 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 14, bold: false });
  const mainGroup = column({ ...FILL, visible: false }, item, nameTxt);
  return { root: group(ITEM, mainGroup), parts: { mainGroup, item, nameTxt } };
});
