/*
 * Opens another player's profile as a popup with tabs. preData notes whom to show; updateView then
 * either asks for the player's data and waits, or selects a tab and fills its page. The answer
 * arrives in App.chat.playerInfoList, and UPDATE_OTHER_BASIC_INFO makes updateView run again.
 * Built-in tabs and those of profileTabs go through the same pager, which gets the page's data
 * with the selection.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { TabRow } from "@/widgets/frame/TabRow";
import type { Tab } from "@/widgets/kit/Tab";
import { TabPager } from "@/widgets/kit/TabPager";
import { subTabSkin } from "@/widgets/theme";
import type { ChatVO } from "../../chat/ChatVO";
import type { OtherPlayerVo } from "../OtherPlayerVo";
import { ProfileMsgProxy } from "../ProfileMsgProxy";
import { type ProfileTab, profileTabs } from "../profileTabs";
import { BasicInfoView } from "./BasicInfoView";
import { FashionInfoView } from "./FashionInfoView";

/** Seconds for which what the server told is good enough. */
const FRESH = 200;
const HEIGHT = { tabs: 50, pages: 634 };

const OWN_TABS: readonly ProfileTab[] = [
  { key: "basic", label: "chat61", order: 10, page: () => new BasicInfoView() },
  { key: "fashion", label: "chat62", order: 20, page: () => new FashionInfoView() },
];

const playerInfoSkin = skin("PlayerInfoAlert", () => {
  const tabRow = new TabRow().set({ height: HEIGHT.tabs });
  const pages = group({ height: HEIGHT.pages });
  const frameGroup = popGroup("profile", tabRow, pages);
  return { root: frameGroup, parts: { frameGroup, tabRow, pages } };
});

/** Another player's profile, with a tab for each thing there is to see. */
export class PlayerInfoAlert extends BasePopFrame<PartsOf<typeof playerInfoSkin>> {
  private hideBtn = false;
  private vo: ChatVO | undefined;
  private defaultSel: string | undefined;
  /**
   * Set while an answer is awaited, so further updates don't ask again; cleared once fresh data is
   * there.
   */
  private hasReq = false;
  private readonly pager: TabPager;

  constructor() {
    super("PlayerInfoAlert", playerInfoSkin);
    const { tabRow: row, pages } = this.parts;
    this.pager = new TabPager({
      row,
      pages,
      buttonSkin: subTabSkin,
      // A function, as the list and what is shown depend on data that may arrive later.
      tabs: () => this.tabs(),
      tabChanged: () => this.fillPage(),
    });
  }

  /** @param defaultSel The key of the tab to show first. */
  override preData(vo: ChatVO, defaultSel?: string, hideBtn = false): void {
    this.vo = vo;
    this.defaultSel = defaultSel;
    this.hideBtn = hideBtn;
    // Before the parts are ready, initData makes this call instead.
    if (this.initFinish) this.updateView();
  }

  protected override initData(): void {
    this.addGevent(GEvent.UPDATE_OTHER_BASIC_INFO, (uid) => {
      if (uid === this.vo?.uid) this.updateView();
    });
    this.updateView();
  }

  private get playerInfo(): OtherPlayerVo | undefined {
    return App.chat.playerInfoList[this.vo?.uid ?? 0];
  }

  /** Nothing shows until there is fresh word of the player, which is asked for once. */
  private updateView(): void {
    const { vo, playerInfo } = this;
    if (!vo) return;
    // Data stamped at second 1000 still counts at 1200 and is asked for anew from 1201.
    if (!playerInfo || playerInfo.updateTime.player + FRESH < App.clock.serverSecond) {
      if (!this.hasReq) ProfileMsgProxy.sendAskForOthersInfo(String(vo.uid));
      this.hasReq = true;
      return;
    }
    this.hasReq = false;
    this.pager.select(this.defaultSel);
    // Used up after one selection, or a later push would pull the viewer back to the opener's tab.
    this.defaultSel = undefined;
    this.fillPage();
  }

  private tabs(): Tab[] {
    const info = this.playerInfo?.basicInfo ?? {};
    const tabs = [...OWN_TABS, ...profileTabs.values()];
    // ProfileTab's test takes the info and the pager's takes nothing, so the info is bound here; a
    // tab without a test shows.
    return tabs.map(({ shown, ...tab }) => ({ ...tab, shown: () => shown?.(info) ?? true }));
  }

  private fillPage(): void {
    const { vo, playerInfo: info, hideBtn } = this;
    const { current } = this.pager;
    if (vo && info && current) this.pager.select(current.key, { info, vo, hideBtn });
  }
}
