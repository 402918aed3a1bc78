/*
 * Tip window for a stack of tickets that are spent on one seat. preData keeps the seat before the
 * base class gets the ticket, since updateUseCount works out its counts from it. The chosen count
 * goes out with the seat at the tap.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { GoodsDetailsTipFrame } from "@/items/tips/goods/GoodsDetailsTipFrame";
import { tellOfUse } from "@/items/tips/goods/tellOfUse";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";

/** Turns tickets into challenges for a seat, as many as there is room for. */
export class LingXiaoTicketTips extends GoodsDetailsTipFrame {
  private seat = 0;

  constructor() {
    super("LingXiaoTicketTips");
  }

  override preData(ticket: GoodsInfo, seat: unknown): void {
    this.seat = Number(seat);
    super.preData(ticket, true);
  }

  protected override updateUseCount(_template: GoodsTemp): void {
    const { lx } = App;
    const room = lx.getMaxCountByType(this.seat) - lx.getCountByType(this.seat);
    // The lesser of stack and room: with 10 tickets, a maximum of 5 and 3 already there, 2 can be
    // used. Without a held stack the count is taken as 0.
    this.maxCount = Math.min(this.heldStack?.count ?? 0, room);
    this.currSelectedCount ||= this.maxCount;
  }

  protected override updateSellGroup(_template: GoodsTemp): void {
    const { sellBtn, actionGroup, goGroup } = this.parts;
    sellBtn.label = Language.getString("418");
    actionGroup.visible = this.heldStack !== undefined;
    goGroup.visible = false;
  }

  protected override __sellBtnClickHandler(ticket: GoodsInfo): void {
    // With no room or no stack nothing is sent, yet the tip still closes.
    if (this.maxCount > 0) {
      tellOfUse(ticket);
      LingXiaoMsgProxy.sendAddCount(this.seat, this.currSelectedCount);
    }
    this.dispose();
  }
}
