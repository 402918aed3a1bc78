/*
 * Takes in what the player has bought and sends new purchases. A purchase changes nothing here by
 * itself; the counts move when the server pushes them.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { MessageProxy } from "@/core/net/MessageProxy";
import { shops } from "./addShop";
import { ShopPush, ShopRequest } from "./protocol";
import type { BoughtCounts } from "./rules";

export class ShopMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(ShopPush.bought, this.onBought);
  }

  private onBought(bought: Record<number, BoughtCounts>): void {
    this.oto(bought, App.shop.bought);
    const changed = Object.keys(bought).map((id) => TemplateManager.getRow("shopgoodstemp", id)?.selltype);
    // The counts are stored before this loop, so listeners read the new ones. The set gives one
    // signal per shop, even for ten changed rows; rows or shops that aren't known are passed over.
    for (const sellType of new Set(changed)) {
      const shop = sellType && shops.get(sellType);
      if (shop) DispatcherManager.dispatch(shop.event);
    }
  }

  /** Balances and limits are for the caller to check. */
  static buyShopGoods(rowId: number, times: number): void {
    App.socket.sendArgs(ShopRequest.buy, rowId, times);
  }
}
