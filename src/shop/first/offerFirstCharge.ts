import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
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

/** What the server notes the day's offer under. */
const OFFERED_TODAY = FirstChargeSwitch.Packs;

export const isFirstChargeDue = (): boolean => App.playerVo.chapter >= StaticData.FIRSTCHARGE_CH;

/** Whether the offer may come by itself: once a day, and never to who has paid, as every VIP has. */
export function maySuggestFirstCharge(): boolean {
  const isOver = App.directBuy.isFirstCharge || App.playerVo.svip > 0;
  const wasOffered = App.frcharge.fcPopCount > 0 || App.common.checkDayRPClickStatus(OFFERED_TODAY);
  return !isOver && !wasOffered && isFirstChargeDue() && isChargingOpen();
}

export function noteOffer(): void {
  App.frcharge.fcPopCount = 1;
  CommonMsgProxy.dayLoginRpClick(OFFERED_TODAY);
}

/** For a player who asks to pay: it comes as often as he asks. */
export function offerFirstCharge(): void {
  if (!isFirstChargeDue()) {
    showTip("firstcharge008", StaticData.FIRSTCHARGE_CH);
    return;
  }
  const popup = firstChargePopup();
  if (!popup) return;
  noteOffer();
  App.sound.playEff(SoundIds.fs_shouchong);
  void App.ui.showPopup(popup);
}

export function openFirstRechargePop(): void {
  if (maySuggestFirstCharge()) offerFirstCharge();
}

/** For a player who lacks something. Answers whether the offer came. */
export function offerToTheNeedy(): boolean {
  if (!maySuggestFirstCharge() || !firstChargePopup(false)) return false;
  offerFirstCharge();
  return true;
}

/** Leads on from the offer. What the player lacked something for may still lie open below it, or the page itself. */
export function acceptFirstCharge(): void {
  DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
  App.ui.leadTo(() => App.ui.open("RechargeFrame"));
}
