import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { MessageProxy } from "@/core/net/MessageProxy";
import { CHARGING_CLOSED, chargeGateSlot } from "@/core/player/charging";
import { SoundIds } from "@/core/sound/SoundIds";
import { type PaymentOrder, PaymentPush, type PaymentReceipt } from "./protocol";

/** Hands the server's orders to the platform. Only the server's word tells the player that one has been paid. */
export class PaymentMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(PaymentPush.created, this.__creatChargeInfoHandler);
    this.listen(PaymentPush.completed, this.__chargeCompleteHandler);
  }

  /** Packs and tiers are requested unchecked, so this is where every payment meets the platform's limits. */
  private __creatChargeInfoHandler(order: PaymentOrder): void {
    const gate = chargeGateSlot.get();
    if (!gate?.isOpen()) {
      showTip(CHARGING_CLOSED);
    } else if (gate.allows(order.total_fee)) {
      vyrPlatSdk.gameExtraAction("pay", order, ({ retCode }) => {
        if (retCode !== 0) showTip("payment_unfinished");
      });
    }
  }

  private __chargeCompleteHandler({ credited }: PaymentReceipt): void {
    App.sound.playEff(SoundIds.recharge_1);
    if (credited) showTip("payment_credited", credited);
    else showTip("payment_done");
  }
}
