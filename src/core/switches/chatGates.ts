import { App } from "../App";
import { showTip } from "../common/notices";
import { TemplateManager } from "../config/TemplateManager";
import { Slot } from "../features/Slot";
import { DateUtil } from "../utils/DateUtil";
import { StringUtil } from "../utils/StringUtil";
import { SwitchId } from "./SwitchId";
import { isopen } from "./switchTests";

/** The name of the step in which a rebirth grade lies. */
export const turnupStepSlot = new Slot<(grade: number) => number | string>("turn-up step of a grade");

const LOCAL_CHAT_REBIRTH = 1;
const GLOBAL_CHAT_DAY = 2;

/** A channel is open to players of some super-VIP grade, and to those who have come far enough. */
interface ChatGate {
  vipSwitch: number;
  chapterSwitch: number;
  tip: string;
}

const LOCAL: ChatGate = {
  vipSwitch: SwitchId.LocalChatVip,
  chapterSwitch: SwitchId.LocalChatChapter,
  tip: "chat144_1",
};
const GLOBAL: ChatGate = {
  vipSwitch: SwitchId.GlobalChatVip,
  chapterSwitch: SwitchId.GlobalChatChapter,
  tip: "chat145_1",
};
const COUPLE: ChatGate = {
  vipSwitch: SwitchId.CoupleChatVip,
  chapterSwitch: SwitchId.CoupleChatChapter,
  tip: "chat155_1",
};

function threshold(switchId: number): number {
  return isopen(switchId, false) ? (TemplateManager.getSwitchObjById(switchId)?.grade ?? 0) : 0;
}

function passes({ vipSwitch, chapterSwitch, tip }: ChatGate, withTip = true): boolean {
  const vip = threshold(vipSwitch);
  const chapter = threshold(chapterSwitch);
  if (App.playerVo.svip >= vip || App.playerVo.chapter >= chapter) return true;
  if (withTip) showTip(tip, StringUtil.getVipStr(vip), chapter);
  return false;
}

export function checkLocalChatEnabled(): boolean {
  if (App.player.revolveLifeInfo.grade >= LOCAL_CHAT_REBIRTH) return passes(LOCAL);
  showTip("412", turnupStepSlot.get()?.(LOCAL_CHAT_REBIRTH) ?? LOCAL_CHAT_REBIRTH);
  return false;
}

export function checkGloChatEnabled(withTip = true): boolean {
  if (DateUtil.openServerDay() >= GLOBAL_CHAT_DAY) return passes(GLOBAL, withTip);
  if (withTip) showTip("public074", GLOBAL_CHAT_DAY);
  return false;
}

export function checkMarryChatEnabled(): boolean {
  return passes(COUPLE);
}
