/*
 * Offers a gift at a price: the price and whether the player can pay it go into the terms, and the
 * action either sends the purchase or points to what is short. Both steps work out the cost anew
 * with `costOf`, and without a cost neither does anything.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { costOf } from "../rules";
import { BaseEventPop } from "./BaseEventPop";
import { plainEventSkin } from "./eventPop.skin";

/** A gift for sale. */
export class GoldGiftEvent extends BaseEventPop {
  protected readonly actionKey = "triggevt_buy";

  constructor() {
    super("GoldGiftEvent", plainEventSkin("GoldGiftEvent"));
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    const cost = costOf(temp);
    if (!cost) return;
    const currency = TemplateManager.getGoodsTempsById(cost.tid)?.name ?? "";
    this.showTerms(
      Language.getString("triggevt_price", cost.count, currency),
      App.goods.checkCostEnough(cost.tid, cost.count),
    );
  }

  protected override act(temp: TriggerEventTemp): void {
    const cost = costOf(temp);
    if (!cost) return;
    // The server itself says so when gold or the premium currency is short.
    const isGoods = cost.tid === temp.gift?.buytype;
    // Only a price in the gift's own `buytype` is checked here, and a shortage opens `OutputAlert`
    // in place of the request.
    if (isGoods && !App.goods.checkCostEnough(cost.tid, cost.count)) OutputAlert.show(cost.tid);
    else CommonMsgProxy.triggEvtOpt(temp.id);
  }
}
