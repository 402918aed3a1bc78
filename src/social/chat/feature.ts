/*
 * Plugs the chat into the rest of the game: its model, message proxy, frame and guide, and the
 * handlers that other features reach through slots and registries. The chat frame and the page for
 * choosing bubbles are loaded by dynamic import when asked for, while the model and the strip come
 * with this module. Most of what `register` hands over are callbacks that read `App.chat` when
 * they run, so they see the state of that moment.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { itemShowSlot } from "@/advance/shared/slots";
import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { DecorationType } from "@/core/player/DecorationType";
import { IconManager } from "@/core/resources/IconManager";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, TextInput, ToggleButtonGroup } from "@/engine";
import { robotChatSlot } from "@/guide/opening/openingSlots";
import { chatStripSlot } from "@/mainui/bars/ChatToolsBar";
import { GmMsgProxy } from "@/mainui/gm/GmMsgProxy";
import { RoleJump, RoleTab } from "@/role/frame/RoleTab";
import { PortraitPart } from "@/role/personalize/protocol";
import { portraitAttrs } from "@/role/personalize/rules";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { bulletinTextSlot } from "@/widgets/rows/GeneralRecordView";
import type { ChatFrame } from "./ChatFrame";
import { ChatManager } from "./ChatManager";
import { ChatMsgProxy } from "./ChatMsgProxy";
import { ChatVO } from "./ChatVO";
import { chatFrames } from "./chatFrames";
import { chatShows, showGoodsOf } from "./chatLinks";
import { EMOTICONS } from "./emoticonCodes";
import { FakeBulletinManager } from "./FakeBulletinManager";
import { NoviceNodeChat } from "./guideNodes";
import { playerOptions } from "./playerOptions";
import { RobotChat } from "./RobotChat";
import { CHAT_SWITCH } from "./rules";
import { ChatStrip } from "./strip/ChatStrip";

declare module "@/core/App" {
  interface AppMembers {
    chat: ChatManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ChatFrame: ChatFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openChat(tab?: number): void;
  }
}

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * The order counts, since the guide picks controls by position: after the step, the tabs are
     * 0, the close button 1, the send button 2 and the input 3, which `Control` in guideNodes.ts
     * has to match.
     */
    [GuideView.Chat]: [
      step: 1,
      tabs: ToggleButtonGroup,
      closeBtn: DisplayObject | undefined,
      sendBtn: DisplayObject,
      input: TextInput,
    ];
  }
}

function addOptions(): void {
  playerOptions.register("profile", {
    label: "chat_profile",
    order: 10,
    choose: ({ uid }) => App.chat.showPlayerInfoByUid(uid),
  });
  playerOptions.register("block", {
    label: "chat_block",
    order: 90,
    // Goes away once the uid is in the blacklist, so nobody is offered for blocking twice.
    shown: ({ uid }) => !App.chat.blacklist[uid],
    choose: ({ uid }) => ChatMsgProxy.sendAddBlackList(uid),
  });
  playerOptions.register("mute", {
    label: "chat18",
    order: 100,
    // Looks at the `urt` of the player who taps, not of the one to be muted; with 0 the entry
    // stays hidden.
    shown: () => Boolean(App.playerVo.urt),
    choose: ({ uid }) => GmMsgProxy.__sendGmOrder(`mute ${uid}`),
  });
}

/** Players who log in from this chapter on need no praise. */
const PRAISED_UNTIL = 30;

export default defineFeature({
  models: () => ({ chat: ChatManager.instance }),
  proxies: [ChatMsgProxy],
  frames: { [UIConst.CHAT]: () => import("./ChatFrame") },
  start() {
    // The chapter is read when SEND_OVER arrives, not at the start: chapter 29 still gets a new
    // `FakeBulletinManager`, chapter 30 gets none.
    const welcome = () => App.playerVo.chapter < PRAISED_UNTIL && new FakeBulletinManager().watch();
    DispatcherManager.addListener(GEvent.SEND_OVER, welcome);
  },
  guides: { [GuideId.Chat]: NoviceNodeChat },
  register() {
    addHubTab(UIConst.ROLE, {
      key: RoleTab.ChatFrames,
      order: RoleTab.ChatFrames,
      name: "chatFrameBtn",
      label: "personalize_chat_frames",
      page: lazyPage("ChatBackSetView", () => import("./ChatBackSetView")),
      redDot: chatFrames.redDot,
    });
    addJump(RoleJump.ChatFrames, () => SwitchHelps.openRoleFrame(RoleTab.ChatFrames), { page: UIConst.ROLE });
    addGrowthOwner(DecorationType.ChatFrame, {
      star: (sonType) => App.chat.activateChatFrameDic[sonType] ?? 0,
      // The model of one that moves is no figure.
      picture: (frame) => IconManager.getGoodsIconSrc(costOf(frame).tid),
      shownAttrs: portraitAttrs,
    });
    addOpenHelpers({ openChat: openHelper({ screen: UIConst.CHAT, switches: [CHAT_SWITCH] }) });
    addOptions();
    // One action serves all these parts, as `showGoodsOf` finds the goods by the `mt` and `st` of
    // the line. A link registered for the line's `jt` is looked up first and wins.
    for (const part of Object.values(PortraitPart)) chatShows.register(part, showGoodsOf);
    addGrowthOwner(EMOTICONS, {
      star: (sonType) => App.chat.getEmoctionGrade(sonType),
      shownAttrs: portraitAttrs,
    });
    // Turns each of these entries into a list by cutting at the bars: "a|b" becomes "a" and "b".
    // An entry without a bar becomes a list of one.
    for (const name of ["FAKE_CONVERSATION", "FAKE_CHAPTER", "FAKE_EMOTICON", "FAKE_MESSAGE"] as const) {
      ConfigManager.instance.define(name, (lines) => String(lines).split("|"));
    }
    robotChatSlot.fill((chapter) => RobotChat.instance.startChapterRobotChat(chapter));
    chatStripSlot.fill(() => new ChatStrip());
    // The result tells the caller whether the piece was sent: when the gate refuses, nothing goes
    // out and the answer is false.
    itemShowSlot.fill((show) => {
      const maySpeak = App.chat.gate.checkShow();
      if (maySpeak) ChatMsgProxy.sendItemShow(show);
      return maySpeak;
    });
    bulletinTextSlot.fill((record) => App.chat.getFormatBulletinString(ChatVO.of(record)));
  },
});
