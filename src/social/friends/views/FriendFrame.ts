import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { XY } from "@/core/utils/GMath";
import { clamp } from "@/engine/math";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import type { ChatVO } from "../../chat/ChatVO";
import { PlayerOptionPop } from "../../chat/panels/PlayerOptionPop";
import { FriendTab } from "../FriendTab";
import { AttentionView, BlackListView, FriendListView, GiftsReceivedView, RecommendedView } from "./friendPages";

const MENU = { width: 168, height: 300 };

const TABS: readonly Tab[] = [
  { key: FriendTab.Friends, label: "friend_tab", page: () => new FriendListView() },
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
    this.addChild(this.optionPop);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.PLAYEROPTION, this.showOptionPop);
  }

  protected override tabChanged(): void {
    this.optionPop.visible = false;
  }

  private showOptionPop({ x, y }: XY, player: ChatVO): void {
    const { content } = this.parts.frameGroup.parts;
    const at = content.globalToLocal(x, y);
    this.optionPop.set({
      x: clamp(at.x - MENU.width, 0, content.width - MENU.width),
      y: clamp(at.y, 0, content.height - MENU.height),
    });
    this.optionPop.toggle(player);
  }
}
