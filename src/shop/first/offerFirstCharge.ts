import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { SoundIds } from "@/core/sound/SoundIds";
import { isopen } from "@/core/switches/switchTests";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { FirstChargeSwitch } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The chapter from which the first recharge is offered. */
    FIRSTCHARGE_CH: number;
  }
}

/** The pop-up of the offer that is switched on. */
export function firstChargePopup(withTip = true): PopupId | undefined {
  if (isopen(FirstChargeSwitch.Packs, false)) return "FirstChargePop2";
  return isopen(FirstChargeSwitch.Gift, withTip) ? "FirstChargePopFrame" : undefined;
}

export const isFirstChargeDue = (): boolean => App.playerVo.chapter >= StaticData.FIRSTCHARGE_CH;

/** For a player who asks to pay: it comes as often as he asks. */
export function offerFirstCharge(): void {
  if (!isFirstChargeDue()) {
    showTip("firstcharge008");
    return;
  }
  const popup = firstChargePopup();
  if (!popup) return;
  App.frcharge.fcPopCount = 1;
  App.sound.playEff(SoundIds.fs_shouchong);
  void App.ui.showPopup(popup);
}

/** For an offer that comes by itself: once while the game runs. */
export function openFirstRechargePop(): void {
  if (App.frcharge.fcPopCount === 0 && isChargingOpen()) offerFirstCharge();
}

/** For a player who lacks something. Answers whether the offer came, as it does once and not too early. */
export function offerToTheNeedy(): boolean {
  if (App.frcharge.fcPopCount > 0 || !isFirstChargeDue() || !isChargingOpen() || !firstChargePopup(false)) return false;
  openFirstRechargePop();
  return true;
}
