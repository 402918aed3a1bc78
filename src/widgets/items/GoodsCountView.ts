/*
 * Joins a small goods icon and a formatted figure that are set independently: changing `goodsId`
 * swaps the picture but leaves the count as it was, so the holder must update both. The id is not
 * stored here but read back from the icon.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { builder } from "../builder";
import { type GoodsCountParts, goodsCountSkin } from "./GoodsCountView.skin";

/** A goods' small icon and a count, on a pill. */
export class GoodsCountView extends BaseUI<GoodsCountParts> {
  override elastic = false;

  constructor(id = "GoodsCountView") {
    super(id, goodsCountSkin);
    // Gives the label its text for zero, so the pill is not blank before a holder sets a count.
    this.goodsCount = 0;
  }

  get goodsId(): number {
    return this.parts.iconImg.goodsTid;
  }

  set goodsId(tid: number) {
    this.parts.iconImg.goodsTid = tid;
    // Runs after the icon has the new id, so an override can already read `goodsId`. It also runs
    // when the same id is set again.
    this.goodsChanged();
  }

  set goodsCount(count: number) {
    this.parts.countLab.text = StringUtil.formatNumber_4(count);
  }

  setWH(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** Hook: `goodsId` has been set. */
  protected goodsChanged(): void {}
}

export const goodsCount = builder(GoodsCountView);
