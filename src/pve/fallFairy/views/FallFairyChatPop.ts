/*
 * Shows one chat channel in a popup, with an input bar below it. The page is chosen or handed in
 * on construction, initView lays it out together with the bar, and initData passes new lines on to
 * it. Other callers can give their own id, title and page to show a different channel in the same
 * frame.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { isGlobalChatDay } from "@/core/switches/chatGateRules";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, type PartsOf, skin } from "@/engine";
import type { BaseChatList } from "@/social/chat/pages/BaseChatList";
import { LocalChatView, TaleView } from "@/social/chat/pages/chatLists";
import { ChatInputBar } from "@/social/chat/panels/ChatInputBar";
import { INPUT_HEIGHT } from "@/social/chat/panels/ChatInputBar.skin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { frameMetrics, spacing } from "@/widgets/theme";

/** The lines of the chat are as wide as the stage, and bring margins of their own. */
const PADDING = { top: spacing.sm, left: 0, right: 0, bottom: spacing.xs };

/**
 * A factory instead of a ready skin, because the title is only known when the popup is
 * constructed.
 */
const chatSkin = (titleKey: string) =>
  skin("FallFairyChatPop", () => {
    const chatGroup = group({ flex: 1 });
    const frameGroup = popGroup(titleKey, { height: 680, width: frameMetrics.width, padding: PADDING }, chatGroup);
    return { root: frameGroup, parts: { frameGroup, chatGroup } };
  });

/** A channel of the chat over the map or a screen, with the emoticons. */
export class FallFairyChatPop extends BasePopFrame<PartsOf<ReturnType<typeof chatSkin>>> {
  /**
   * The default page is worked out anew for each popup that is constructed without one, so the
   * channel follows what isGlobalChatDay() says at that moment.
   */
  constructor(
    id = "FallFairyChatPop",
    titleKey = "fallf24",
    private readonly page: BaseChatList = isGlobalChatDay() ? new TaleView() : new LocalChatView(),
  ) {
    super(id, chatSkin(titleKey));
  }

  protected override initView(): void {
    const { page } = this;
    const inputBar = new ChatInputBar(() => page).set({ left: spacing.xs, right: spacing.xs, bottom: 0 });
    // The bottom inset equals the height of the input bar, which keeps the newest lines from
    // sliding under it.
    this.parts.chatGroup.addChild(page.set({ left: 0, right: 0, top: 0, bottom: INPUT_HEIGHT }));
    this.parts.chatGroup.addChild(inputBar);
    this.addEnginEvent(page, "touchBegin", () => inputBar.open());
  }

  protected override initData(): void {
    this.addGevent(GEvent.CHAT_UPDATE, (line) => this.page.addOneChatVo(line));
    this.addGevent(GEvent.PLAYEROPTION, (_at, { uid }) => App.chat.showPlayerInfoByUid(uid));
    this.page.pageShown();
  }
}
