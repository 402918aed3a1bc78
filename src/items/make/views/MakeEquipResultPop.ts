/*
 * Shows a made piece with its power, bonus and extra attributes, and can send the request that
 * puts it on. preData fills the widgets and leaves the piece in the item widget, which is the
 * popup's only record of it. Keeping just closes the popup; wearing reads the piece back from that
 * widget, sends the move and then closes as well.
 */
import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { extraAttrIds } from "@/core/goods/rules";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { makeResultSkin } from "./MakeEquipResultPop.skin";

/** Presents a piece just made, and offers to wear it when it is the better one. */
export class MakeEquipResultPop extends BasePopFrame<PartsOf<typeof makeResultSkin>> {
  constructor() {
    super("MakeEquipResultPop", makeResultSkin);
    reportClosing(this, GuideView.MakeEquipResult);
  }

  override preData(piece: GoodsInfo): void {
    const { item, nameTxt, powerTxt, bonusTxt, attrList, wearBtn } = this.parts;
    const { goods } = App;
    const power = goods.calCap(piece);
    // With power 1200 against 1000 worn, gain is 200 and the gain text is used; at 0 or below the
    // plain one is. The wear button does not follow gain but compareWearEquip.
    const gain = power - goods.calCap(goods.getWornPiece(piece.sonType));
    item.data = piece;
    nameTxt.set({ text: piece.name, quality: piece.quality });
    powerTxt.richText = Language.getString(gain > 0 ? "make_power_gain" : "make_power", power, gain);
    bonusTxt.text = Language.getString("make_piece_bonus", piece.p1 ?? 0);
    attrList.items = extraAttrIds(piece.p5).sort(goods.goodAttrSort);
    wearBtn.visible = goods.compareWearEquip(piece);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.keepBtn, this.__closeBtnHandler);
    this.onTap(this.parts.wearBtn, this.wear);
  }

  private wear(): void {
    // The piece is looked up again by id, so the move goes by the bag it is in now.
    const piece = App.goods.getGoodsInfoByGoodsId(this.parts.item.data?.id ?? 0);
    // A tap while the popup is closing sends nothing, nor does a piece that is not found or has
    // left the equipment bag.
    if (!this.isCloseing && piece?.btype === BagType.Equipment) {
      GoodsMsgProxy.movieItem(piece.btype, BagType.WornEquipment, piece.id);
    }
    this.__closeBtnHandler();
  }
}
