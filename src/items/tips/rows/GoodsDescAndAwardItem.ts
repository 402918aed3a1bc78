/*
 * Shows one part of a box as a rich-text title above a strip of goods, with a divider that the row
 * data switches on or off.
 */
import { previewGoods } from "@/core/goods/goodsList";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { descAndAwardSkin } from "./rows.skin";

export interface BoxPartRow {
  title: string;
  preKey: string;
  lineVisible: boolean;
}

/** One part of a box: what it is, and its goods. */
export class GoodsDescAndAwardItem extends BaseItemRenderer<BoxPartRow, PartsOf<typeof descAndAwardSkin>> {
  constructor() {
    super(descAndAwardSkin);
  }

  protected override dataChanged({ title, preKey, lineVisible }: BoxPartRow): void {
    const { titleTxt, awards, line } = this.parts;
    titleTxt.richText = title;
    awards.goods = previewGoods(preKey);
    // Must follow the assignment above, since the strip's own goods decide whether it shows.
    awards.visible = awards.goods.length > 0;
    line.visible = lineVisible;
  }
}
