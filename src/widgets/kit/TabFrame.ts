import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import type { ToggleButtonGroup } from "@/engine";
import { type FrameProps, titleOf } from "../frame/FrameGroup";
import { type TabFrameParts, tabFrameSkin } from "../frame/tabFrameSkin";
import { hubTabs } from "./hubTabs";
import type { Tab, TabKey } from "./Tab";
import { TabPager } from "./TabPager";

const PAGE_EVENTS = [GEvent.TOG_CHANGE, GEvent.CHANGE_PAGE, GEvent.PAGECHANGE, GEvent.SELECT_TASK_VIEW];

/**
 * A full screen made from a table of tabs, together with those that other features have added by `addHubTab`.
 * It opens with a tab's key and parameters for that tab's page.
 */
export class TabFrame extends BaseFrame<TabFrameParts> {
  readonly pager: TabPager;
  /** The tab on show, and what it was opened or turned with. */
  openParams: [key?: TabKey, ...params: unknown[]] = [];

  /** @param tabs A function for tabs that come and go; call `pager.refresh()` when they may have. */
  constructor(id: string, tabs: readonly Tab[] | (() => readonly Tab[]) = [], look?: FrameProps) {
    super(id, tabFrameSkin(id, look));
    const allTabs = () => [...(typeof tabs === "function" ? tabs() : tabs), ...hubTabs(id)];
    this.pager = new TabPager({
      row: this.parts.tabRow,
      pages: this.parts.frameGroup,
      tabs: allTabs,
      tabChanged: (tab) => {
        // An only tab shows what the frame was opened with, which need not begin with a key.
        if (this.openParams[0] !== tab.key && allTabs().length > 1) this.openParams = [tab.key];
        this.title = titleOf(tab.title ?? tab.label);
        this.parts.frameGroup.changeSkin(tab.background ?? look?.background);
        this.tabChanged(tab);
      },
    });
  }

  get btnGroup(): ToggleButtonGroup {
    return this.parts.tabRow.parts.btnGroup;
  }

  override preData(key?: TabKey, ...params: unknown[]): void {
    this.openParams = [key, ...params];
    if (this.initFinish) this.turnTo(key, ...params);
  }

  /** Not in the usual hooks, so that a subclass has those to itself. */
  protected override init(): void {
    for (const event of PAGE_EVENTS) this.addGevent(event, this.preData);
    super.init();
    const [key = this.defaultTab(), ...params] = this.openParams;
    if (!this.disposed) this.turnTo(key, ...params);
  }

  /** Hook: shows what the frame was opened with, where that is not a tab's key and parameters for its page. */
  protected turnTo(key?: TabKey, ...params: unknown[]): void {
    this.pager.select(key, ...params);
  }

  /** Hook: the tab to show when the opener names none; by default the first. */
  protected defaultTab(): TabKey | undefined {
    return undefined;
  }

  /** Hook: another tab has been selected, the first included. The place to report to the guide. */
  protected tabChanged(_tab: Tab): void {}
}
