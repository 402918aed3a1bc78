/*
 * Builds the tabbed friends window from a fixed table of tabs and lays one player menu over it. A
 * row of the table gives a key, a label and a factory for the page, and two rows also give a red
 * dot. A friend's row does not hold the menu: it dispatches PLAYEROPTION, and the frame toggles
 * the menu in answer. A touch on the content puts the menu away again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { PlayerOptionPop } from "../../chat/panels/PlayerOptionPop";
import { FriendTab } from "../FriendTab";
import { presentsDot } from "../gifts";
import { AttentionView, BlackListView, FriendListView, GiftsReceivedView, RecommendedView } from "./friendPages";

const TABS: readonly Tab[] = [
  { key: FriendTab.Friends, label: "friend_tab", page: () => new FriendListView(), redDot: presentsDot },
  { key: FriendTab.Recommended, label: "friend_tab_recommended", page: () => new RecommendedView() },
  {
    key: FriendTab.Attention,
    label: "friend_tab_attention",
    page: () => new AttentionView(),
    redDot: { check: () => App.friend.attentionlist.length > 0, events: [GEvent.FRIEND_ATTENTIONLIST] },
  },
  { key: FriendTab.Gifts, label: "friend_gifts", page: () => new GiftsReceivedView() },
  { key: FriendTab.Blacklist, label: "friend19", page: () => new BlackListView() },
];

/** Friends, those who may become some, the gifts they sent, and the blocked. */
export class FriendFrame extends TabFrame {
  private readonly optionPop = new PlayerOptionPop();

  constructor(id: string) {
    super(id, TABS);
  }

  protected override initView(): void {
    this.parts.frameGroup.addOverlay(this.optionPop);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.frameGroup.parts.content, "touchBegin", () => this.optionPop.dismiss());
    this.addGevent(GEvent.PLAYEROPTION, (at, player) => this.optionPop.toggle(at, player));
  }

  protected override tabChanged(): void {
    // The menu lies over the frame and not in a page, so without this it would stay open above the
    // next tab.
    this.optionPop.visible = false;
  }
}
