import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Slot } from "@/core/features/Slot";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { type ChargeOrder, FEN_PER_YUAN } from "./protocol";

/** What the switches and the platform say about paying. Nobody can pay until the platform's bridge provides it. */
export interface ChargeGate {
  vouchersOpen(): boolean;
  /** Charging is open on this platform and not hidden on this device. */
  isOpen(): boolean;
  /** The anti-addiction check of a fee in fen; it tells the player itself when it fails. */
  allows(fee: number): boolean;
}

/** The text for players who meet something for money where paying is not allowed. */
export const CHARGING_CLOSED = "4";

export const chargeGateSlot = new Slot<ChargeGate>("charge gate");

/** Whether an order of so many yuan can be paid in any way. One of nothing always can. */
export function canOrder(yuan: number): boolean {
  const gate = chargeGateSlot.get();
  return yuan === 0 || gate?.isOpen() === true || (gate?.vouchersOpen() === true && App.goods.getRechargeTicket(yuan));
}

/** Offers a matching voucher where the player has one, and otherwise places the order if paying is allowed. */
export function checkOutOrder(order: ChargeOrder, place: () => void): void {
  if (!order.total_fee) return;
  const gate = chargeGateSlot.get();
  const yuan = Math.trunc(order.total_fee / FEN_PER_YUAN);
  if (gate?.vouchersOpen() && App.goods.getRechargeTicket(yuan)) {
    Alert.show(Language.getString("recharge25", yuan), { confirm: place });
  } else if (!gate?.isOpen()) {
    showTip(CHARGING_CLOSED);
  } else if (gate.allows(order.total_fee)) {
    place();
  }
}
