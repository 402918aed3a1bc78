import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ChatTab } from "../chat/ChatTab";
import type { ChatVO } from "../chat/ChatVO";
import { FriendMsgProxy } from "./FriendMsgProxy";
import { spouse } from "./order";
import { PrivateChat } from "./protocol";

type Partner = Pick<ChatVO, "uid" | "name" | "sex" | "head" | "hfrm">;

/** Where paying is not allowed, the chat has no private tab. */
export const isPrivateChatOpen = (): boolean => App.platform.isOpenChange;

/** The private tab lists no blocked player but the spouse, and what is typed there would go to somebody else. */
export function canTalkTo(uid: number): boolean {
  const isHidden = uid in App.chat.blacklist && uid !== spouse()?.uid;
  if (isHidden) showTip("chat_blocked");
  return !isHidden;
}

/** Makes the partner's window the one that the private tab shows next, and opens or reopens it. */
export function prepareWindow({ uid, name, sex, head, hfrm }: Partner): void {
  const { friend } = App;
  friend.jumpChatUid = uid;
  let window = friend.friendChatInfo[uid];
  if (!window) {
    window = friend.createOneWindow(uid);
    Object.assign(window.cvo, { name, sex, head, hfrm });
  }
  friend.friendChatInfo[uid] = { ...window, close: 0 };
  FriendMsgProxy.sendChatMsg(PrivateChat.Open, uid, 0);
}

/** Leads to the private chat with a player, unless there can be none. */
export function openPrivateChat(partner: Partner): boolean {
  if (!isPrivateChatOpen() || !SwitchHelps.checkMarryChatEnabled() || !canTalkTo(partner.uid)) return false;
  prepareWindow(partner);
  SwitchHelps.openChat(ChatTab.Private);
  return true;
}
