/*
 * Each class here is one page of the chat and holds hardly any logic: its constructor hands
 * BaseChatList a name and a set of options that say which channels the list accepts, what draws a
 * line and which channel the player speaks on. ChatInputBar asks the page that shows for its
 * `refusal`; undefined lets the player speak, while a text is shown in place of sending. The
 * refusals are functions, so the answer follows the player's state at the moment of asking.
 */
import { App } from "@/core/App";
import { chatRefusals } from "@/core/switches/chatGates";
import { Language } from "@/core/text/Language";
import { frameMetrics, spacing } from "@/widgets/theme";
import { ChatType } from "../ChatType";
import { ChatFamilyItemView } from "../rows/ChatFamilyItemView";
import { ChatItemView } from "../rows/ChatItemView";
import { SystemItemView } from "../rows/SystemItemView";
import { BaseChatList } from "./BaseChatList";
import { ChatFamilyLog, LOG_HEIGHT } from "./ChatFamilyLog";

const { CHANNEL_1, CHANNEL_2, CHANNEL_8, CHANNEL_10, CHANNEL_11, CHANNEL_12, CHANNEL_13, CHANNEL_17 } = ChatType;

/** The world. */
export class TaleView extends BaseChatList {
  constructor() {
    // CHANNEL_8 is accepted here and in LocalChatView alike, while CHANNEL_2 is the one against
    // which the input bar checks a typed line.
    super("TaleView", {
      list: "chatList",
      accepts: [CHANNEL_2, CHANNEL_8, CHANNEL_10],
      renderer: ChatItemView,
      channel: CHANNEL_2,
      refusal: chatRefusals.global,
    });
  }
}

export class LocalChatView extends BaseChatList {
  constructor() {
    super("LocalChatView", {
      list: "localChatList",
      accepts: [CHANNEL_8],
      renderer: ChatItemView,
      channel: CHANNEL_8,
      refusal: chatRefusals.local,
    });
  }
}

/** The guild. */
export class ChatFamilyView extends BaseChatList {
  constructor() {
    const renderer = ChatFamilyItemView;
    super("ChatFamilyView", {
      list: "familyList",
      accepts: [CHANNEL_13],
      renderer,
      channel: CHANNEL_13,
      // A familyid of 0 yields the text, and 1 or more yields undefined.
      refusal: () => (App.playerVo.familyid > 0 ? undefined : Language.getString("chat_no_guild")),
    });
  }

  protected override initView(): void {
    this.addChild(new ChatFamilyLog().set({ left: frameMetrics.margin, right: frameMetrics.margin, top: 0 }));
    // The log is pinned to the top, so the lines must start below it, or the two would overlap.
    this.parts.viewport.top = LOG_HEIGHT + spacing.sm;
  }
}

/** The war band. */
export class ChatTeamView extends BaseChatList {
  constructor() {
    super("ChatTeamView", {
      list: "battleTeamList",
      accepts: [CHANNEL_17],
      renderer: ChatItemView,
      channel: CHANNEL_17,
      // The captain may send the player away while the tab is open.
      refusal: () => (App.bt.isJoin ? undefined : Language.getString("chat_no_band")),
    });
  }
}

/**
 * The couple, which has no tab of its own.
 * @public
 */
export class ChatMarryView extends BaseChatList {
  constructor() {
    const renderer = ChatItemView;
    super("ChatMarryView", { list: "marryList", accepts: [CHANNEL_11, CHANNEL_12], renderer, channel: CHANNEL_11 });
  }
}

/** What the server says. A line typed here goes to the world. */
export class SystemView extends BaseChatList {
  constructor() {
    // The input bar uses `invitation` only while there is no refusal and the line costs no horn.
    super("SystemView", {
      list: "systemList",
      accepts: [CHANNEL_1],
      renderer: SystemItemView,
      channel: CHANNEL_2,
      refusal: chatRefusals.global,
      invitation: "chat_input_world",
    });
  }
}
