/*
 * Joins the chat's tabs with one shared input line and a pop-up of options for a player. New
 * lines, taps and band changes arrive as events and are passed to the current page, the input line
 * or the pager. The frame also keeps `App.chat` informed whether it is open and whether it shows
 * the world or local lines.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { FrameGroup } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { frameMetrics } from "@/widgets/theme";
import { ChatTab } from "./ChatTab";
import { chatTabs } from "./chatTabs";
import { type ChatPage, isChatPage } from "./pages/ChatPage";
import { ChatInputBar } from "./panels/ChatInputBar";
import { INPUT_HEIGHT } from "./panels/ChatInputBar.skin";
import { PlayerOptionPop } from "./panels/PlayerOptionPop";

/** Leaves room below the pages for the input line. */
class ChatFrameGroup extends FrameGroup {
  constructor() {
    super();
    // The input line sits directly above the tab row, so the pages must end higher by both heights
    // or it would cover their last lines.
    this.parts.content.bottom = frameMetrics.tabRowHeight + INPUT_HEIGHT;
  }
}

/** All that is said: a tab for each channel, and the line in which the player types. */
export class ChatFrame extends TabFrame {
  /**
   * Takes a function instead of a page, because the current page changes with the tab and may be
   * undefined.
   */
  private readonly inputBar = new ChatInputBar(() => this.page).set({
    left: 0,
    right: 0,
    bottom: frameMetrics.tabRowHeight,
  });
  private readonly optionPop = new PlayerOptionPop();

  constructor(id: string) {
    super(id, chatTabs, { kind: ChatFrameGroup, background: sceneryName("chat") });
    App.chat.openChatFrame = true;
    // Both flags are cleared together, as the last tab may have left `isTale` true.
    this.own(() => {
      App.chat.openChatFrame = App.chat.isTale = false;
    });
  }

  protected override initView(): void {
    const { frameGroup } = this.parts;
    frameGroup.addOverlay(this.inputBar);
    frameGroup.addOverlay(this.optionPop);
  }

  protected override initEvent(): void {
    // Does nothing if the tab has no chat page, or if its page takes no single lines.
    this.addGevent(GEvent.CHAT_UPDATE, (vo) => this.page?.addOneChatVo?.(vo));
    this.addEnginEvent(this.parts.frameGroup.parts.content, "touchBegin", () => {
      this.inputBar.open();
      this.optionPop.dismiss();
    });
    // The refresh is skipped only if the band's tab is open and the player is in no band; on other
    // tabs, leaving a band still refreshes.
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], () => {
      // Whoever is sent away keeps the page, lest a line for the band go to the world.
      if (App.bt.isJoin || this.pager.current?.key !== ChatTab.WarBand) this.pager.refresh();
    });
    this.addGevent(GEvent.PLAYEROPTION, (at, player) => this.optionPop.toggle(at, player));
    reportClosing(this, GuideView.Chat);
  }

  protected override tabChanged({ key }: Tab): void {
    App.chat.isTale = key === ChatTab.World || key === ChatTab.Local;
    // The pop-up lies over the whole frame, not in a page, so it would stay when the tab changes.
    this.optionPop.visible = false;
    this.inputBar.open();
    this.inputBar.invite();
    const { sendBtn, input } = this.inputBar.parts;
    App.guide.execute(GuideView.Chat, 1, this.btnGroup, this.closeButton, sendBtn, input);
  }

  /**
   * Looked up afresh on each use; undefined while the current tab's page is not a chat page.
   */
  private get page(): ChatPage | undefined {
    const { currentPage } = this.pager;
    return isChatPage(currentPage) ? currentPage : undefined;
  }
}
