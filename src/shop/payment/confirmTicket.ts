import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { PlatformSwitch } from "@/platform/bridge/protocol";

/** Buys at once, unless the server would take a recharge ticket for this price: then the player is asked first. */
export function confirmTicket(yuan: number, buy: () => void): void {
  const usesTicket = yuan > 0 && isopen(PlatformSwitch.Vouchers, false) && App.goods.getRechargeTicket(yuan);
  if (usesTicket) Alert.show(Language.getString("recharge24", yuan), { confirm: buy });
  else buy();
}
