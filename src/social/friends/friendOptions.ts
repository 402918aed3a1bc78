/*
 * Holds what a player can do with another player from a menu or a chat line: add, remove, compare
 * or talk. The menu entries decide by themselves when they are shown, and adding runs through one
 * function that checks for room first. Requests go out through the proxy, and the player is told
 * by a tip at once, without waiting for an answer.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { escapeMarkup } from "@/engine";
import { playerOptions } from "../chat/playerOptions";
import { FriendMsgProxy } from "./FriendMsgProxy";
import { isPrivateChatOpen, openPrivateChat } from "./openPrivateChat";
import { FOUND_IN_CHAT, FriendList, FriendOption } from "./protocol";

const isOther = (uid: number) => uid !== App.playerVo.uid;

/** Puts a player on the list if it has room, and says so. */
export function befriend(uid: number, foundOn: number = FriendList.Friends, fullTip = "friend18"): void {
  // With a full list nothing is sent and the recommendations stay as they are.
  if (App.friend.isMaxFriendCount()) {
    showTip(fullTip);
    return;
  }
  FriendMsgProxy.addFriend(foundOn, uid);
  showTip("friend20");
  // Dropped before the event, so that listeners read the shortened list.
  App.friend.dropRecommended(uid);
  DispatcherManager.dispatch(GEvent.RECOMANDFRIENDLIST);
}

/** Answers somebody who looks for friends in the chat. Friends see each other's card instead. */
export function addFriendHandler(uid: number): void {
  if (App.friend.checkIsFriend(uid)) App.chat.showPlayerInfoByUid(uid);
  else befriend(uid, FOUND_IN_CHAT, "friend35");
}

function unfriend(uid: number, name: string): void {
  const confirm = () => FriendMsgProxy.reqOptionInfo(FriendOption.Remove, FriendList.Friends, uid);
  // The name is a player's own text, so it is escaped before it becomes part of a message that can
  // hold markup.
  Alert.show(Language.getString("friend_remove_ask", escapeMarkup(name)), { confirm });
}

/** What the menu of a player offers: in the chat, and on the friends' own list. */
export function addFriendOptions(): void {
  playerOptions.register("befriend", {
    label: "friend_add",
    order: 20,
    shown: ({ uid }) => isOther(uid) && !App.friend.checkIsFriend(uid) && !App.chat.blacklist[uid],
    choose: ({ uid }) => befriend(uid),
  });
  playerOptions.register("private", {
    label: "chat34",
    order: 30,
    shown: ({ uid }) => isOther(uid) && isPrivateChatOpen(),
    choose: openPrivateChat,
  });
  playerOptions.register("compare", {
    label: "friend5",
    order: 40,
    shown: ({ uid }) => isOther(uid),
    // The popup reads the power as cap, but the menu's player carries it as fcap.
    choose: (player) => void App.ui.showPopup("CapComparePop", { ...player, cap: player.fcap }),
  });
  playerOptions.register("unfriend", {
    label: "friend_remove",
    order: 80,
    shown: ({ uid }) => App.friend.checkIsFriend(uid),
    choose: ({ uid, name }) => unfriend(uid, name),
  });
}
