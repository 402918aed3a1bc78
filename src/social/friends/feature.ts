/*
 * Plugs the friends into the game: it extends the shared type registries, names the model, the
 * proxy and the views to load, and registers the ways that lead there. The bar button, the
 * function entry and the jump all open the friends' frame through one helper, while the slot and
 * the hub tab lead to the private chat. One dot marks the friends' button; the other, for unread
 * private lines, serves slot and tab alike.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { announcePlayerField } from "@/core/player/fieldEvents";
import { anyDot, LIT } from "@/core/redpoint/RedDot";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { bindSlot } from "@/mainui/bindSlot";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ChatTab } from "../chat/ChatTab";
import { SEEKS_FRIENDS } from "../chat/ChatVO";
import { chatLinks } from "../chat/chatLinks";
import { CHAT_SWITCH } from "../chat/rules";
import { FriendManager } from "./FriendManager";
import { FriendMsgProxy } from "./FriendMsgProxy";
import { addFriendHandler, addFriendOptions } from "./friendOptions";
import { presentsDot } from "./gifts";
import { isPrivateChatOpen } from "./openPrivateChat";
import { FRIEND_SWITCH, FRIENDS_JUMP } from "./rules";
import type { CapComparePop } from "./views/CapComparePop";
import type { ChatBlackListView } from "./views/ChatBlackListView";
import type { FriendFrame } from "./views/FriendFrame";
import type { FriendGiftPop } from "./views/FriendGiftPop";

/**
 * These merged declarations give App.friend, the screens and the open helper their types. Their
 * keys have to match those that the feature below passes at run time.
 */
declare module "@/core/App" {
  interface AppMembers {
    friend: FriendManager;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FriendFrame: FriendFrame;
  }
  interface Popups {
    CapComparePop: CapComparePop;
    ChatBlackListView: ChatBlackListView;
    FriendGiftPop: FriendGiftPop;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFriendFrame(tab?: number): void;
  }
}

/** Somebody waits for an answer, or an event rewards presents or flowers for friends. */
const friendsDot = anyDot(
  { check: () => App.friend.attentionlist.length > 0, events: [GEvent.FRIEND_ATTENTIONLIST] },
  presentsDot,
);

const unreadDot = {
  check: () => App.friend.isHaveUnreadMsg(),
  events: [
    GEvent.FRIEND_CHATVO_UPDATE,
    GEvent.UPDATE_CHATFRIEND_READ_RP,
    GEvent.FRIEND_WINDOWS,
    GEvent.CHAT_FILTER_CHANGE,
    GEvent.CLOSE_FRIEND_WINDOW,
    // The spouse's calls are lines of a channel.
    GEvent.CHAT_UPDATE,
    GEvent.CHAT_UPDATE_READ,
    GEvent.CHAT_RESTORED,
  ],
};

export default defineFeature({
  models: () => ({ friend: FriendManager.instance }),
  proxies: [FriendMsgProxy],
  frames: { FriendFrame: () => import("./views/FriendFrame") },
  popups: {
    // The views are imported above as types only, which vanish at run time, so these dynamic
    // imports are what lets their code load on demand.
    CapComparePop: () => import("./views/CapComparePop"),
    ChatBlackListView: () => import("./views/ChatBlackListView"),
    FriendGiftPop: () => import("./views/FriendGiftPop"),
  },
  register() {
    // The arrow looks the helper up at the click, since it is added only on the next line, and
    // passes no argument on as a tab.
    const open = () => SwitchHelps.openFriendFrame();
    addOpenHelpers({ openFriendFrame: openHelper({ screen: "FriendFrame", switches: [FRIEND_SWITCH] }) });
    functionEntries.register(FRIEND_SWITCH, open);
    addJump(FRIENDS_JUMP, open, { openType: FRIEND_SWITCH, page: "FriendFrame" });
    announcePlayerField("fgc", GEvent.FRIEND_SENDGIFT_COUNT);
    addFriendOptions();
    chatLinks.register(SEEKS_FRIENDS, ({ uid }) => addFriendHandler(uid));
    addBarButton("chat", {
      type: "friend",
      switches: [FRIEND_SWITCH],
      click: open,
      dot: friendsDot,
    });
    bindSlot("otherBtn", {
      switches: [CHAT_SWITCH],
      click: () => SwitchHelps.openChat(ChatTab.Private),
      // Unread lines count only where the private chat is open. Reusing the dot's own check and
      // events keeps the slot in step with the tab's mark.
      check: () => isPrivateChatOpen() && unreadDot.check(),
      recheckOn: unreadDot.events,
      dot: LIT,
    });
    addHubTab(UIConst.CHAT, {
      key: ChatTab.Private,
      order: ChatTab.Private,
      name: "marryBtn",
      label: "chat34",
      page: lazyPage("ChatFriendView", () => import("./views/ChatFriendView")),
      shown: isPrivateChatOpen,
      redDot: unreadDot,
    });
  },
  start() {
    // The event carries the uid of the speaker whose lines have to go.
    DispatcherManager.addListener(GEvent.DELETE_CHAT_INFO, (uid) => App.friend.deleteChatInfoByUid(uid));
  },
});
