/*
 * Fetches the held count through `goodsChanged`, which `initData` calls and the held-count events
 * call again.
 */
import { App } from "@/core/App";
import { builder } from "../builder";
import { GoodsCountView } from "./GoodsCountView";
import { HELD_COUNT_EVENTS } from "./heldCountEvents";

/** Shows how many of `goodsId` the player holds, and follows it. */
export class BaseGoodsCountItem extends GoodsCountView {
  constructor() {
    super("BaseGoodsCountItem");
  }

  protected override initEvent(): void {
    this.refreshOn(HELD_COUNT_EVENTS, this.goodsChanged);
  }

  protected override initData(): void {
    this.goodsChanged();
  }

  protected override goodsChanged(): void {
    // Without a goods id the count stays as it was, and no lookup is made.
    if (this.goodsId) this.goodsCount = App.goods.getCountByTId(this.goodsId);
  }
}

export const heldCount = builder(BaseGoodsCountItem);
