/*
 * Finds out why the player may not speak on a chat channel, and turns that into yes or no. Each
 * entry of `chatRefusals` reads the current state and gives a text, or `undefined` when nothing
 * stands in the way; the exported checks hand it to `isAllowed`, which can show it as a tip. The
 * local and global channels add a condition of their own to the gate, while the couple channel has
 * the gate alone.
 */
import { App } from "../App";
import { describeUnmet } from "../conditions/conditionTexts";
import { Slot } from "../features/Slot";
import { Language } from "../text/Language";
import { msgTip } from "../ui/msgTip";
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

function refusalOf(gate: ChatGate): string | undefined {
  const { svip, chapter } = App.playerVo;
  if (passesChatGate(gate, { svip, chapter, isOpen })) return undefined;
  const threshold = thresholdsOf(gate, isOpen);
  return Language.getString(gate.tip, StringUtil.getVipStr(threshold.vip), threshold.chapter);
}

/** Why the player may not speak on the channel yet. */
export const chatRefusals = {
  local(): string | undefined {
    // While the slot gives no function, the grade itself, 1, is used in the text.
    const step = turnupStepSlot.get()?.(LOCAL_CHAT_REBIRTH) ?? LOCAL_CHAT_REBIRTH;
    const isReborn = App.player.revolveLifeInfo.grade >= LOCAL_CHAT_REBIRTH;
    return describeUnmet(isReborn ? undefined : Language.getString("412", step), refusalOf(CHAT_GATES.local));
  },
  global(): string | undefined {
    const day = isGlobalChatDay() ? undefined : Language.getString("public074", GLOBAL_CHAT_DAY);
    return describeUnmet(day, refusalOf(CHAT_GATES.global));
  },
  couple: (): string | undefined => refusalOf(CHAT_GATES.couple),
};

function isAllowed(refusal: string | undefined, withTip = true): boolean {
  // Only `undefined` lets the player in; an empty text would still count as a refusal.
  if (refusal !== undefined && withTip) msgTip(refusal);
  return refusal === undefined;
}

export const checkLocalChatEnabled = (): boolean => isAllowed(chatRefusals.local());
export const checkGloChatEnabled = (withTip = true): boolean => isAllowed(chatRefusals.global(), withTip);
export const checkMarryChatEnabled = (): boolean => isAllowed(chatRefusals.couple());
