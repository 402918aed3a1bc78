import { App } from "../App";
import { showTip } from "../common/notices";
import { Slot } from "../features/Slot";
import { StringUtil } from "../utils/StringUtil";
import {
  CHAT_GATES,
  type ChatGate,
  GLOBAL_CHAT_DAY,
  isGlobalChatDay,
  LOCAL_CHAT_REBIRTH,
  passesChatGate,
  thresholdsOf,
} from "./chatGateRules";
import { isopen } from "./switchTests";

/** The name of the step in which a rebirth grade lies. */
export const turnupStepSlot = new Slot<(grade: number) => number | string>("turn-up step of a grade");

const isOpen = (switchId: number) => isopen(switchId, false);

function passes(gate: ChatGate, withTip = true): boolean {
  const { svip, chapter } = App.playerVo;
  if (passesChatGate(gate, { svip, chapter, isOpen })) return true;
  const threshold = thresholdsOf(gate, isOpen);
  if (withTip) showTip(gate.tip, StringUtil.getVipStr(threshold.vip), threshold.chapter);
  return false;
}

export function checkLocalChatEnabled(): boolean {
  if (App.player.revolveLifeInfo.grade >= LOCAL_CHAT_REBIRTH) return passes(CHAT_GATES.local);
  showTip("412", turnupStepSlot.get()?.(LOCAL_CHAT_REBIRTH) ?? LOCAL_CHAT_REBIRTH);
  return false;
}

export function checkGloChatEnabled(withTip = true): boolean {
  if (isGlobalChatDay()) return passes(CHAT_GATES.global, withTip);
  if (withTip) showTip("public074", GLOBAL_CHAT_DAY);
  return false;
}

export function checkMarryChatEnabled(): boolean {
  return passes(CHAT_GATES.couple);
}
