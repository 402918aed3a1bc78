import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { openHelper } from "@/core/switches/openHelper";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { offerFirstCharge } from "@/shop/first/offerFirstCharge";
import { ShopTab } from "@/shop/frame/protocol";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";

const openShop = openHelper({ screen: UIConst.Shop });

/** Where every "recharge" button leads: to the recharge page, or before the first payment to what that brings. */
export function openRecharge(): void {
  if (!isopen(PlatformSwitch.Charging)) return;
  if (!isChargingOpen()) showTip("moneyType6");
  else if (App.directBuy.isFirstCharge) {
    // Many a player comes from a pop-up in which the money has run out.
    DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
    openShop(ShopTab.Recharge);
  } else offerFirstCharge();
}
