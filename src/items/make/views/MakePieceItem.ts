import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { UNROLLED_PREVIEW } from "@/widgets/items/TipsManager";

/** A piece that can be made: its tip says what kind of attributes it may come with. */
export class MakePieceItem extends GoodsItemRenderer2 {
  constructor() {
    super();
    this.parts.item.tipFlag = UNROLLED_PREVIEW;
  }
}
