import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { ticker } from "@/engine";

const LEAVING_MS = 400;

/** Before the first recharge, each kind of camp offers it once on entering and once on leaving. */
export function offerOnEntry(sceneType: number): void {
  if (!GConfig.AUTO_POPUPS || App.directBuy.isFirstCharge || App.campaign.mapPopTipsIdObj[sceneType]) return;
  App.campaign.mapPopTipsIdObj[sceneType] = true;
  DispatcherManager.dispatch(GEvent.OPEN_FIRST_CHARGE_POP);
}

/** Greets whoever has won in the camps, and so knows what strength is worth. */
export function offerAtLogin(): void {
  if (GConfig.AUTO_POPUPS && App.campaign.infExpInfo.fw_) DispatcherManager.dispatch(GEvent.OPEN_FIRST_CHARGE_POP);
}

export function offerOnLeaving(): void {
  ticker.after(LEAVING_MS, () => {
    const { sceneType } = App.scene;
    if (!GConfig.AUTO_POPUPS || App.directBuy.isFirstCharge || App.campaign.mapPopIdObj[sceneType]) return;
    App.campaign.mapPopIdObj[sceneType] = true;
    // The next fight may be on by now, and the offer waits for its end.
    DispatcherManager.dispatch(GEvent.OPEN_FIRST_CHARGE_POP);
  });
}
