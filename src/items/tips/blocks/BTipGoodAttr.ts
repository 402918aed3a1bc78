/*
 * Lists extra attributes and adds up their power in `cap`. Goods or a ready list may be set; the
 * goods setter goes through the list setter, so both refresh power, rows and the empty hint.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { extraAttrIds, powerOfRecords } from "@/core/goods/rules";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import type { EquipAttr } from "../rows/EquipAttrItem";
import { goodAttrSkin } from "./blocks.skin";

/** The extra attributes of a piece. */
export class BTipGoodAttr extends BaseUI<PartsOf<typeof goodAttrSkin>> {
  /** The power of the records listed. */
  cap = 0;

  constructor() {
    super("BTipGoodAttr", goodAttrSkin);
  }

  set goodsInfo(piece: GoodsInfo) {
    this.attrIdList = extraAttrIds(piece.p5);
  }

  set attrIdList(attrs: readonly EquipAttr[]) {
    const listed = attrs.filter(Boolean);
    // Entries that are not numbers are listed but add no power.
    this.cap = powerOfRecords(listed.filter((attr) => typeof attr === "number"));
    this.parts.attrList.items = listed;
    this.parts.emptyTxt.visible = listed.length === 0;
  }
}
