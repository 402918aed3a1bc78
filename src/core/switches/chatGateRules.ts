/*
 * Decides whether a player passes a chat gate, from values handed in and the grades in the switch
 * table. `passesChatGate` gets both thresholds from `thresholdsOf`, and meeting either is enough.
 * The caller supplies `isOpen`, so these rules need no access to the player's state.
 */
import { TemplateManager } from "../config/TemplateManager";
import { DateUtil } from "../utils/DateUtil";
import { SwitchId } from "./SwitchId";

export const LOCAL_CHAT_REBIRTH = 1;
export const GLOBAL_CHAT_DAY = 2;

/** A channel is open to players of some super-VIP grade, and to those who have come far enough. */
export interface ChatGate {
  vipSwitch: number;
  chapterSwitch: number;
  /** Says why it stays shut. */
  tip: string;
}

export const CHAT_GATES = {
  local: { vipSwitch: SwitchId.LocalChatVip, chapterSwitch: SwitchId.LocalChatChapter, tip: "chat144_1" },
  global: { vipSwitch: SwitchId.GlobalChatVip, chapterSwitch: SwitchId.GlobalChatChapter, tip: "chat145_1" },
  couple: { vipSwitch: SwitchId.CoupleChatVip, chapterSwitch: SwitchId.CoupleChatChapter, tip: "chat155_1" },
} satisfies Record<string, ChatGate>;

type IsOpen = (switchId: number) => boolean;

export function thresholdsOf({ vipSwitch, chapterSwitch }: ChatGate, isOpen: IsOpen): { vip: number; chapter: number } {
  // A switch that is not open, or has no row or grade, gives the threshold 0.
  const gradeOf = (id: number) => (isOpen(id) ? (TemplateManager.getSwitchObjById(id)?.grade ?? 0) : 0);
  return { vip: gradeOf(vipSwitch), chapter: gradeOf(chapterSwitch) };
}

export function passesChatGate(gate: ChatGate, player: { svip: number; chapter: number; isOpen: IsOpen }): boolean {
  const { vip, chapter } = thresholdsOf(gate, player.isOpen);
  // With thresholds of VIP 3 and chapter 50, a player of VIP 0 passes at chapter 50. A threshold
  // of 0 on either side lets in everyone whose value is at least 0.
  return player.svip >= vip || player.chapter >= chapter;
}

export const isGlobalChatDay = (): boolean => DateUtil.openServerDay() >= GLOBAL_CHAT_DAY;
