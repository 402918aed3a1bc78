/*
 * Runs the private chat page: a strip of conversations on top and the lines of the selected one
 * below. A rebuild takes the open windows from the model, adds the spouse, sorts them and selects
 * one; the selection sets the current partner in the model, which drawing, sending and reading
 * then go by. Single lines and new windows are worked into the strip without a new sort, so that
 * it does not jump under the player's hand. A hidden page ignores events, since showing it
 * rebuilds everything.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { chatRefusals } from "@/core/switches/chatGates";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { frameMetrics, smallButton, spacing } from "@/widgets/theme";
import { ChatType } from "../../chat/ChatType";
import type { ChatVO } from "../../chat/ChatVO";
import { channels } from "../../chat/channels";
import type { ChatPage } from "../../chat/pages/ChatPage";
import { ChatItemView } from "../../chat/rows/ChatItemView";
import type { FriendWindow } from "../FriendManager";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { spouse } from "../order";
import { PrivateChat } from "../protocol";
import { firstWindow, windowSort } from "../windowOrder";
import { FriendWindowItem } from "./FriendWindowItem";
import { GmUidPop } from "./GmUidPop";

const STRIP_HEIGHT = 96;
const SIDES = { left: frameMetrics.margin, right: frameMetrics.margin };

const chatFriendSkin = skin("ChatFriendView", () => {
  const topList = list({ renderer: FriendWindowItem, horizontal: true, gap: spacing.xs });
  const strip = scroller({ flex: 1, height: STRIP_HEIGHT }, topList);
  const itemList = list({ renderer: ChatItemView });
  const viewport = scroller({ ...FILL, ...SIDES, top: STRIP_HEIGHT + spacing.xs }, itemList);
  const tipView = emptyListTip("friend39", { visible: false });
  const gmBtn = smallButton("chat158");
  const head = row({ ...SIDES, top: 0, height: STRIP_HEIGHT, gap: spacing.xs, justify: "end" }, strip, gmBtn);
  return {
    root: group({ ...FILL, top: spacing.sm }, head, viewport, tipView),
    parts: { topList, strip, itemList, viewport, tipView, gmBtn },
  };
});

/** The private chat: a strip of conversations, and the lines of the selected one. */
export class ChatFriendView extends BaseUI<PartsOf<typeof chatFriendSkin>> implements ChatPage {
  readonly channel = ChatType.CHANNEL_16;
  /**
   * The windows in the order of the strip. The selected index points into this array, so the two
   * must change together, as showStrip() sees to.
   */
  private topDatas: FriendWindow[] = [];

  constructor() {
    super("ChatFriendView", chatFriendSkin);
    this.own(() => {
      // In both fields 0 means no partner, and the code below tests them for just that.
      App.friend.jumpChatUid = App.friend.curChatUid = 0;
    });
  }

  pageShown(): void {
    FriendMsgProxy.refreshOnline();
    this.rebuild();
  }

  pageHidden(): void {
    // With no current partner, a line that arrives while the page is hidden is not taken for read.
    App.friend.curChatUid = 0;
  }

  refusal(): string | undefined {
    // The gate's reason comes before a missing partner. Undefined means that the player may write,
    // which showLines() relies on too.
    const refusal = App.chat.gate.refusal(chatRefusals.couple());
    return refusal ?? (App.friend.curChatUid ? undefined : Language.getString("chat_no_partner"));
  }

  send(text: string): void {
    FriendMsgProxy.sendChatMsg(PrivateChat.Say, App.friend.curChatUid, 0, text);
  }

  /** Of the public lines only the calls between spouses belong here. */
  addOneChatVo(vo: ChatVO): void {
    const partner = spouse();
    if (partner && channels.get(vo.op)?.list === "marryList") this.addOneLine(vo, partner.uid);
  }

  protected override initEvent(): void {
    const { topList, tipView, gmBtn } = this.parts;
    gmBtn.visible = Boolean(App.playerVo.urt);
    this.onTap(gmBtn, () => App.ui.popup(null, GmUidPop));
    this.addEnginEvent(topList, "change", this.__selectHandler);
    this.addEnginEvent(tipView, "link", () => SwitchHelps.openFriendFrame());
    this.addGevent(GEvent.FRIEND_CHATVO_UPDATE, this.addOneLine);
    this.addGevent(GEvent.INSER_CHAT_WINDOW, this.inserOneWindow);
    this.addGevent(GEvent.GM_CHAT_DEL_WINDOW, this.dropWindow);
    this.addGevent(GEvent.CLOSE_FRIEND_WINDOW, () => this.whileShown(this.rebuild));
    const events = [
      GEvent.TOG_CHANGE,
      GEvent.DELETE_CHAT_INFO,
      GEvent.FRIEND_WINDOWS,
      GEvent.CHAT_FILTER_CHANGE,
      GEvent.CHAT_RESTORED,
    ];
    this.refreshOn(events, () => this.whileShown(this.rebuild));
  }

  private whileShown(refresh: () => void): void {
    if (this.visible) refresh.call(this);
  }

  private get curInfo(): FriendWindow | undefined {
    // With nothing selected the lookup gives undefined, which the callers check.
    return this.topDatas[this.parts.topList.selectedIndex];
  }

  private rebuild(): void {
    const { friend } = App;
    const target = friend.jumpChatUid;
    // The wish is used up by one rebuild. Later ones keep to the current conversation instead of
    // jumping back.
    friend.jumpChatUid = 0;
    const partner = spouse();
    const windows = friend.openWindows;
    // The spouse is listed even without a conversation, through a window made for this strip.
    if (partner && !windows.some(({ uid }) => uid === partner.uid)) {
      const window = friend.createOneWindow(partner.uid);
      Object.assign(window.cvo, partner);
      windows.push(window);
    }
    // Calls have to be noted before the sort, which puts unread windows ahead of read ones.
    for (const window of windows) noteCall(window);
    // A requested partner goes before the one being read: with 7 asked for and 3 open, 7 is shown.
    const shown = target || friend.curChatUid;
    this.topDatas = windows.sort(windowSort(partner?.uid ?? 0, shown));
    const index = firstWindow(this.topDatas, partner?.uid ?? 0, shown);
    // The index can point past the end. With one window, 1 becomes 0; with none, the result is -1
    // and nothing is selected.
    this.showStrip(Math.min(index, this.topDatas.length - 1));
    this.parts.topList.scrollToIndex(index);
  }

  private showStrip(index: number): void {
    const { topList, strip, viewport } = this.parts;
    strip.visible = viewport.visible = this.topDatas.length > 0;
    topList.items = this.topDatas;
    topList.selectedIndex = index;
    // Called directly, because another window may now stand at an unchanged index and its lines
    // must be drawn all the same.
    this.__selectHandler();
  }

  private __selectHandler(): void {
    const { friend } = App;
    const window = this.curInfo;
    // Set before the lines are drawn, as showLines() and refusal() both read it.
    friend.curChatUid = window?.uid ?? 0;
    this.showLines();
    if (!window) return;
    this.markRead();
    this.scrollToEnd();
  }

  private showLines(): void {
    const { itemList, tipView } = this.parts;
    const { curChatUid } = App.friend;
    const lines = App.friend.getChatListByUid(curChatUid);
    itemList.items = lines;
    tipView.visible = lines.length === 0;
    // An empty conversation invites the player to write, or says that it is silent when writing is
    // refused. Without a partner the text about having no conversation replaces both.
    const invitation = this.refusal() ? "chat_silent" : "chat133";
    tipView.tipMsg = Language.getString(curChatUid ? invitation : "friend39");
  }

  private markRead(): void {
    const { curInfo } = this;
    // A window that is already read ends here, so selecting it again sends no further request.
    if (!curInfo || curInfo.read) return;
    const { uid } = curInfo;
    const window = App.friend.friendChatInfo[uid];
    curInfo.read = 1;
    // The strip's object and the model's record can be two objects, so both are marked. A window
    // made for the spouse may have no record, and then the server is told nothing.
    if (window) {
      window.read = 1;
      FriendMsgProxy.sendChatMsg(PrivateChat.Read, uid);
    }
    // The spouse's calls are kept in a public list with its own reading mark, which must go out as
    // well.
    if (uid === spouse()?.uid) App.chat.markRead(App.chat.marryList);
    DispatcherManager.dispatch(GEvent.UPDATE_CHATFRIEND_READ_RP);
  }

  /** Lays out the lines and moves to the last. */
  private scrollToEnd(): void {
    // The new lines need a layout first, or the end would still be that of the old list.
    this.validateNow();
    this.parts.viewport.scrollV = Number.POSITIVE_INFINITY;
  }

  private addOneLine(_line: ChatVO, partner: number): void {
    if (!this.visible) return;
    const window = this.topDatas.find(({ uid }) => uid === partner);
    // The record is copied into the object that the strip already holds, which keeps its place.
    // The call is noted afterwards, since the copied state could otherwise mark the window as read
    // again.
    if (window) noteCall(Object.assign(window, App.friend.friendChatInfo[partner]));
    // A line for another partner leaves the lines on show alone and only has the dots checked.
    if (partner === App.friend.curChatUid) {
      this.showLines();
      this.markRead();
      this.scrollToEnd();
    }
    DispatcherManager.dispatch(GEvent.UPDATE_CHATFRIEND_READ_RP);
  }

  /** A new conversation takes the place after the one that is being read. */
  private inserOneWindow(partner: number): void {
    const window = App.friend.friendChatInfo[partner];
    if (!this.visible || !window || App.chat.blacklist[partner]) return;
    // An empty strip has no selection to insert behind, and a partner who was asked for must be
    // selected, so both cases need the full rebuild.
    if (this.topDatas.length === 0 || App.friend.jumpChatUid === partner) {
      this.rebuild();
      return;
    }
    const { selectedIndex } = this.parts.topList;
    // The spouse has a place before a word is said, and keeps it.
    const held = this.topDatas.findIndex(({ uid }) => uid === partner);
    // While index 1 is being read, a new window goes to index 2. One that is already in the strip
    // is replaced where it stands.
    this.topDatas = held < 0 ? this.topDatas.toSpliced(selectedIndex + 1, 0, window) : this.topDatas.with(held, window);
    // The insertion lies behind the selected window, so its index still holds.
    this.showStrip(selectedIndex);
  }

  private dropWindow(partner: number): void {
    const { friend } = App;
    delete friend.friendChatInfo[partner];
    // Cleared before the rebuild, which would otherwise try to open the dropped partner. If the
    // page is hidden, the wish would even last until it is shown.
    if (friend.jumpChatUid === partner) friend.jumpChatUid = 0;
    this.whileShown(this.rebuild);
  }
}

/** A call of the spouse's is news in their conversation. */
function noteCall(window: FriendWindow): void {
  // When no spouse is calling, the uid is undefined and matches no window.
  if (window.uid === App.friend.callingSpouse?.uid) window.read = 0;
}
