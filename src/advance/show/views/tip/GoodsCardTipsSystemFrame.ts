import { GoodsCardTipsFrame } from "./GoodsCardTipsFrame";

/** The card tip behind a link in the chat or a bulletin. The card is somebody else's, so it names no count. */
export class GoodsCardTipsSystemFrame extends GoodsCardTipsFrame {
  constructor() {
    super("GoodsCardTipsSystemFrame");
  }

  protected override updateGoodsCount(): void {
    this.parts.head.count = "";
  }
}
