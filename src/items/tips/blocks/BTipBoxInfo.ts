/*
 * Shows the parts of a box as rows with a title and a preview, and below them a line on where the
 * box comes from, whose section is hidden when there is no such text.
 */
import type { GoodsTemp } from "@/core/config/rows";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { boxParts } from "../rules";
import { boxInfoSkin } from "./blocks.skin";

/** The contents of a box that comes in several parts. */
export class BTipBoxInfo extends BaseUI<PartsOf<typeof boxInfoSkin>> {
  constructor() {
    super("BTipBoxInfo", boxInfoSkin);
  }

  set title(text: string) {
    this.parts.titleTxt.text = text;
  }

  set goodsTemp(box: GoodsTemp) {
    const { partList, sourceTxt, sourceGroup } = this.parts;
    sourceTxt.text = box.outsrc ?? "";
    sourceGroup.visible = Boolean(box.outsrc);
    // Of three parts, the first two get a line and the last does not.
    partList.items = boxParts(box).map(({ title, previewKey }, index, all) => ({
      title,
      preKey: previewKey,
      lineVisible: index < all.length - 1,
    }));
  }
}
