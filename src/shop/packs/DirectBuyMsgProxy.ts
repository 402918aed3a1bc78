/*
 * Carries gift-pack messages between the server and App.directBuy. What the server pushes goes
 * into that model, and events then tell the screens to read it again. The static methods go the
 * other way: they put a request on the socket and return nothing, so a caller learns the outcome
 * from a later push.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { confirmTicket } from "@/shop/payment/confirmTicket";
import { type CampRates, PackPush, PackRequest, type PushPackOp } from "./protocol";
import { priceInYuan } from "./rules";

/** Keeps the gift-pack model current, and sends purchases. Balances and limits are for the caller to check. */
export class DirectBuyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { buyInfo, gPackageInfo } = App.directBuy;
    this.mirror(PackPush.buyInfo, buyInfo, GEvent.DIRECTBUY_INFO, GEvent.GOODPACKAGE_UPDATE);
    this.mirror(PackPush.states, gPackageInfo, GEvent.GOODPACKAGE_UPDATE);
    this.listen(PackPush.campRates, this.onCampRates);
  }

  private onCampRates(rates: CampRates | undefined): void {
    if (!rates) return;
    for (const name of ["etp", "ptp", "btp", "gle"] as const) {
      // An absent rate becomes NaN, which fails the comparison, so the model keeps its value; a 0
      // is passed over too. For example, { etp: 50 } sets etp to 50 and leaves the other three
      // alone.
      const rate = Number(rates[name]);
      if (rate > 0) App.directBuy[name] = rate;
    }
    DispatcherManager.dispatch(GEvent.CAMP_EXP_GOLD_ADD);
  }

  static buyGoodsPackage(packId: number): void {
    App.socket.sendArgs(PackRequest.buy, null, packId);
  }

  /** The purchase that screens use: it asks first where a recharge ticket would be spent. */
  static buyGoodPackageWithTicket(packId: number): void {
    // Comes to 0 for an unknown id and for a pack that is free or priced in goods. The request is
    // sent from the callback alone, so nothing is bought until confirmTicket calls it.
    const yuan = priceInYuan(IndulgenceGiftCate.instance.getTempById(packId));
    confirmTicket(yuan, () => DirectBuyMsgProxy.buyGoodsPackage(packId));
  }

  static getGoodPackageAward(packId: number): void {
    App.socket.sendArgs(PackRequest.claim, null, packId);
  }

  static pushPackSend(op: PushPackOp, packId: number): void {
    App.socket.sendArgs(PackRequest.pushPack, op, packId);
  }

  static buyGift(giftId: number): void {
    App.socket.sendArgs(PackRequest.buyGift, null, giftId);
  }

  static getAward(giftId: number, index: number): void {
    App.socket.sendArgs(PackRequest.giftAward, null, giftId, index);
  }

  static requestSkgGroupPack(packId: number): void {
    App.socket.sendArgs(PackRequest.groupPack, null, packId);
  }
}
