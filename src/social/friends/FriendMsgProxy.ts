/*
 * Connects the friend messages of the server with the friend model. Incoming pushes are written to
 * `App.friend` first and announced by an event afterwards, so listeners can read the new state at
 * once. Chat windows and lines take more care, because the events depend on whether a window was
 * open before the push. The static methods go the other way: they only send requests and leave the
 * lists as they are.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FriendList, FriendOption, FriendPush, FriendRequest, type PrivateChat } from "./protocol";

/** In milliseconds. */
const ONLINE_LIFE = 6000;

export class FriendMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Handlers share this one manager and replace its lists whole, so whoever keeps an old array
    // will not see later changes.
    const { friend } = App;
    this.listen(FriendPush.friends, (friends) => {
      friend.friendListInfo.friendlist = friends;
      DispatcherManager.dispatch(GEvent.FRIEND_LIST);
    });
    this.listen(FriendPush.recommended, (people) => {
      friend.friendListInfo.recomandlist = people;
      DispatcherManager.dispatch(GEvent.RECOMANDFRIENDLIST);
    });
    this.listen(FriendPush.attention, (people) => {
      friend.attentionlist = people;
      DispatcherManager.dispatch(GEvent.FRIEND_ATTENTIONLIST);
    });
    this.listen(FriendPush.blacklist, (people) => {
      friend.blacklist = people;
      DispatcherManager.dispatch(GEvent.FRIEND_BLACKLIST);
    });
    this.listen(FriendPush.gifts, (gifts) => {
      friend.gifts = gifts;
      DispatcherManager.dispatch(GEvent.FRIEND_GIFTS);
    });
    this.listen(FriendPush.powers, (powers) => {
      friend.capCompareInfo = powers;
      DispatcherManager.dispatch(GEvent.CAP_COMPARE_INFO);
    });
    this.listenToChat();
  }

  private listenToChat(): void {
    const { friend } = App;
    this.listen(FriendPush.windows, (windows) => {
      friend.storeWindows(windows);
      DispatcherManager.dispatch(GEvent.FRIEND_WINDOWS);
    });
    this.listen(FriendPush.window, (window) => {
      // Has to be read before `storeWindow` replaces the record. An unknown partner gives
      // `undefined`, which counts as not open.
      const wasOpen = friend.friendChatInfo[window.uid]?.close === 0;
      friend.storeWindow(window);
      // A window that was open and stays open causes no event, unless it is the one the private
      // tab is to jump to.
      if (window.close) DispatcherManager.dispatch(GEvent.CLOSE_FRIEND_WINDOW, window.uid);
      else if (!wasOpen || friend.jumpChatUid === window.uid) {
        DispatcherManager.dispatch(GEvent.INSER_CHAT_WINDOW, window.uid);
      }
    });
    this.listen(FriendPush.line, ({ window, line }) => {
      const wasOpen = friend.friendChatInfo[window.uid]?.close === 0;
      // Must precede `addLine`, which takes the partner's name and looks from the stored window;
      // for a new partner they would be missing from the line.
      friend.storeWindow(window);
      const vo = friend.addLine(window.uid, line);
      // The window is announced before its line, so listeners know the window when the line
      // arrives.
      if (!wasOpen) DispatcherManager.dispatch(GEvent.INSER_CHAT_WINDOW, window.uid);
      DispatcherManager.dispatch(GEvent.FRIEND_CHATVO_UPDATE, vo, window.uid);
    });
  }

  static reqFriendInfo(kind: FriendList): void {
    App.socket.sendArgs(FriendRequest.list, kind);
  }

  /** Asks who is online by now, unless that was done a moment ago. */
  static refreshOnline(): void {
    const { friend } = App;
    // After a request at 10000, a call at 15999 is dropped and one at 16000 goes out. The start
    // value of minus infinity lets the first call through.
    if (GApp.timer < friend.lastReqOnlineTime + ONLINE_LIFE) return;
    // Set when asking and not when the answer comes, so calls made while waiting are dropped too.
    friend.lastReqOnlineTime = GApp.timer;
    FriendMsgProxy.reqFriendInfo(FriendList.Friends);
  }

  static reqOptionInfo(option: FriendOption, foundOn: number, uid: number): void {
    App.socket.sendArgs(FriendRequest.option, option, foundOn, uid);
  }

  /** @param foundOn The list on which the player saw the person, or `FOUND_IN_CHAT`. */
  static addFriend(foundOn: number, uid: number): void {
    FriendMsgProxy.reqOptionInfo(FriendOption.Add, foundOn, uid);
  }

  static addAttentionFriendOneKey(uids: number[]): void {
    App.socket.sendArgs(FriendRequest.addAll, uids);
  }

  static clearAttentionFriendOneKey(): void {
    App.socket.sendArgs(FriendRequest.ignoreAll);
  }

  static sendGift(uid: number, tid: number): void {
    App.socket.sendArgs(FriendRequest.gift, uid, tid);
  }

  static reqCapCompare(uid: number): void {
    App.socket.sendArgs(FriendRequest.compare, uid);
  }

  /**
   * `unused` holds the third position, so that `text` stays the fourth argument of the message.
   */
  static sendChatMsg(action: PrivateChat, uid: number, unused?: 0, text?: string): void {
    App.socket.sendArgs(FriendRequest.chat, action, uid, unused, text);
  }
}
