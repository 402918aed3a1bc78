/*
 * Shows the lines of a channel as a page of the chat frame, with the model's list, the accepted
 * channels and the row renderer given as settings. The model owns the lines: a full refresh
 * filters its list, shows it and scrolls to the end. A line that arrives while the player reads
 * further up is added to the page's own copy instead, without scrolling. Either way the model's
 * list is marked as read.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { frameMetrics, spacing } from "@/widgets/theme";
import { ChatMsgProxy } from "../ChatMsgProxy";
import type { ChatVO } from "../ChatVO";
import type { ListName } from "../channels";
import { MAX_NUM } from "../channels";
import type { ChatPage } from "./ChatPage";

/** Whoever has scrolled up further than this is not moved by the lines of others. */
const NEAR_THE_END = 200;
/** A reader who stays up there sees so many more before the oldest go. */
const MOST_LINES = 4 * MAX_NUM;

interface ChatListSettings {
  list: ListName;
  /** The channels whose new lines are added. */
  accepts: readonly number[];
  renderer: new () => ItemRenderer<ChatVO>;
  /** Where a typed line goes, and the rule for it. */
  channel: number;
  refusal?(): string | undefined;
  invitation?: ChatPage["invitation"];
}

const chatListSkin = (renderer: ChatListSettings["renderer"]) =>
  skin("ChatList", () => {
    const itemList = list({ renderer });
    const viewport = scroller({ ...FILL, left: frameMetrics.margin, right: frameMetrics.margin }, itemList);
    const tipView = emptyListTip({ visible: false });
    return { root: group({ ...FILL, top: spacing.sm }, viewport, tipView), parts: { itemList, viewport, tipView } };
  });

/** The lines of a channel. */
export class BaseChatList extends BaseUI<PartsOf<ReturnType<typeof chatListSkin>>> implements ChatPage {
  private datas: readonly ChatVO[] = [];

  constructor(
    id: string,
    private readonly settings: ChatListSettings,
  ) {
    super(id, chatListSkin(settings.renderer));
  }

  get channel(): number {
    return this.settings.channel;
  }

  get invitation(): ChatPage["invitation"] {
    return this.settings.invitation;
  }

  pageShown(): void {
    this.refreshAll();
  }

  addOneChatVo(vo: ChatVO): void {
    const { accepts, list } = this.settings;
    if (!accepts.includes(vo.op) || App.chat.checkIsInstall(vo)) return;
    App.chat.markRead(App.chat[list]);
    const isSaidHere = vo.typed === true && vo.uid === App.playerVo.uid;
    // A line that the player has just typed leads to the end even from far up. In the other branch
    // the oldest lines on show go once there are more than MOST_LINES.
    if (isSaidHere || this.isNearEnd) this.refreshAll();
    else this.show([...this.datas, vo].slice(-MOST_LINES));
  }

  refreshAll(): void {
    const lines = App.chat[this.settings.list];
    App.chat.markRead(lines);
    this.refresh(lines);
  }

  refresh(lines: readonly ChatVO[]): void {
    this.show(App.chat.filterList(lines));
    this.scrollToEnd();
  }

  /** Moves the list to its end. */
  scrollToEnd(): void {
    // The new rows must be laid out first, or the end would be that of the old content. The
    // infinite offset leaves it to the scroller to stop at its maximum.
    this.validateNow();
    this.parts.viewport.scrollV = Number.POSITIVE_INFINITY;
  }

  refusal(): string | undefined {
    return App.chat.gate.refusal(this.settings.refusal?.());
  }

  /**
   * Doesn't ask `refusal` itself, so the caller has to do that first.
   */
  send(text: string): void {
    ChatMsgProxy.sendChatMsg(this.settings.channel, text);
  }

  protected override initEvent(): void {
    // A hidden page skips this and catches up in `pageShown`, so lines that nobody has seen aren't
    // marked as read here.
    this.refreshOn([GEvent.CHAT_FILTER_CHANGE, GEvent.DELETE_CHAT_INFO, GEvent.CHAT_RESTORED], () => {
      if (this.visible) this.refreshAll();
    });
  }

  private get isNearEnd(): boolean {
    const { viewport } = this.parts;
    // With a `maxScrollV` of 1000, an offset of 800 still counts as near the end and 799 doesn't.
    return viewport.scrollV >= viewport.maxScrollV - NEAR_THE_END;
  }

  private show(lines: readonly ChatVO[]): void {
    this.datas = lines;
    this.parts.itemList.items = lines;
    const tipMsg = Language.getString(this.refusal() ? "chat_silent" : "chat_empty");
    this.parts.tipView.set({ visible: lines.length === 0, tipMsg });
  }
}
