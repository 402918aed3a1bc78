/*
 * Explains a box before it is opened: its name as the title, its description, and its goods in a
 * grid of four columns. The template is all it needs.
 */
import type { GiftPackTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { bodyText, insetPanel, spacing } from "@/widgets/theme";
import { boxGoods } from "../rules";

const COLUMNS = 4;

const tipsSkin = skin("LskgmBoxTipsPop", () => {
  const descTxt = bodyText();
  const goodsList = tileList({ renderer: GoodsItemRenderer2, columns: COLUMNS, gap: spacing.sm, justify: "center" });
  const frameGroup = popGroup("lottery_boxes", descTxt, insetPanel(goodsList));
  return { root: frameGroup, parts: { frameGroup, descTxt, goodsList } };
});

/** What a box is, and what it may hold. */
export class LskgmBoxTipsPop extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  constructor() {
    super("LskgmBoxTipsPop", tipsSkin);
  }

  override preData(box: GiftPackTemp): void {
    this.title = box.name ?? "";
    this.parts.descTxt.richText = box.desc ?? "";
    // These are the same goods that the drawing pop offers for choice, since both read them
    // through boxGoods. The method is handed to map bare, so it runs without its class as "this"
    // and also receives the index and the array.
    this.parts.goodsList.items = boxGoods(box).map(GoodsInfo.of);
  }
}
