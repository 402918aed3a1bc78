import { checkReachByCondType } from "../conditions/addCondition";
import { describeAlternatives } from "../conditions/conditionTexts";
import { GEvent } from "../events/GEvent";
import { QVEvent } from "../events/QVEvent";
import { LoadingConst } from "../host/LoadingConst";
import { Language } from "../text/Language";
import { msgTip } from "../ui/msgTip";
import { hasReachedFunction, openConditionsOf } from "./rules";
import { SwitchId } from "./SwitchId";
import { SwitchStore } from "./SwitchStore";

/** The events after which `isopen` commonly answers differently. */
export const GATE_EVENTS = [
  GEvent.ENTER_WORLD,
  GEvent.SEND_OVER,
  GEvent.SWITCH_CHANGE,
  GEvent.LEVEL_CHANGE,
  GEvent.CHAPTER_CHANGE,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.REVOLVELIFE_UPDATE,
  GEvent.VIP_INFO_UPDATE,
  QVEvent.UPDATE_HOUR24,
] as const;

/** Whether the server has the function enabled, whether or not the player has reached it. */
export function checkIsOpenByType(switchId: number): boolean {
  return SwitchStore.instance.isEnabled(switchId);
}

/** Whether the function is enabled and reached. Unless told to be silent, a no comes with one tip that says why. */
export function isopen(switchId: number, withTip = true): boolean {
  const isOpen = checkIsOpenByType(switchId) && hasReachedFunction(switchId, checkReachByCondType);
  if (!isOpen && withTip) msgTip(whyClosed(switchId));
  return isOpen;
}

/** What a closed function waits for, such as a chapter. */
export function whyClosed(switchId: number): string {
  if (!checkIsOpenByType(switchId)) return Language.getString("switch_disabled");
  return describeAlternatives(openConditionsOf(switchId)) || Language.getString("switch_locked");
}

export function checkIsClose(switchId: number, withTip = true): boolean {
  return !isopen(switchId, withTip);
}

export function is_IOS(): boolean {
  return LoadingConst.IS_IOS_NATIVE || /iPhone|iPad|iPod/.test(navigator.userAgent);
}

/** Whether paid content must be hidden on this device. */
export function hide_ios_recharge(): boolean {
  return !checkIsOpenByType(SwitchId.PayingOnIos) && is_IOS();
}
