import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { noteOpening } from "@/core/net/openingRequests";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { LazyClass } from "@/core/ui/screens/LazyClass";
import type { ChangingEvent, Container } from "@/engine";
import { IconTabButton } from "../frame/IconTabButton";
import { TabButton } from "../frame/TabButton";
import type { TabRow } from "../frame/TabRow";
import type { Tab, TabKey, TabPage } from "./Tab";
import { isTabOpen, isTabRed, presentTabs } from "./tabRules";

export interface PagerHost {
  row: TabRow;
  /** Where the pages go. They end with it. */
  pages: Container;
  buttonSkin?: ConstructorParameters<typeof TabButton>[0];
  /** The whole table, asked anew whenever the buttons may have to change. */
  tabs(): readonly Tab[];
  tabChanged(tab: Tab): void;
}

/** Runs a table of tabs: a button for each that is present, and the page of the selected one. */
export class TabPager {
  private present: readonly Tab[] = [];
  private selected: Tab | undefined;
  private readonly pages = new Map<TabKey, TabPage>();
  /** The parameters that wait for a page to show. */
  private readonly waiting = new Map<TabKey, readonly unknown[]>();
  private shownPage: TabPage | undefined;

  constructor(private readonly host: PagerHost) {
    this.buttons.on("changing", this.checkOpen, this);
    this.buttons.on("change", this.selectionChanged, this);
    listenWhileAlive(host.row, GATE_EVENTS, () => this.refresh());
    listenWhileAlive(host.row, [GEvent.FUNNY_TEMP_UPDATE], this.activitiesChanged);
  }

  get current(): Tab | undefined {
    return this.selected;
  }

  /** Nothing while the selected tab's page is loading. */
  get currentPage(): TabPage | undefined {
    return this.shownPage;
  }

  buttonOf(key: TabKey): TabButton | undefined {
    const button = this.buttons.getButtonByIndex(this.indexOf(key));
    return button instanceof TabButton ? button : undefined;
  }

  /**
   * Selects a tab and hands its page the parameters. Without such a tab the selection stays, or falls on the first. What
   * keeps the tab closed is told, also if it has no button yet; but openers that name no page ask for 0, and mean any.
   */
  select(key: TabKey | undefined, ...params: unknown[]): void {
    this.buildButtons();
    const hasButton = this.indexOf(key) >= 0;
    const tab = this.host.tabs().find((it) => it.key === key);
    if (!tab || !isTabOpen(tab, hasButton || key !== 0) || !hasButton) {
      this.keepSelection();
      return;
    }
    if (params.length > 0) this.waiting.set(tab.key, params);
    if (tab.key === this.selected?.key) this.showPage();
    this.buttons.selectedIndex = this.indexOf(tab.key);
  }

  /** Brings the buttons into line with the table. Switches do this by themselves. */
  refresh(): void {
    this.select(undefined);
  }

  /** Some tabs come and go with an activity. The page of one that has ended stays until the player leaves it. */
  private readonly activitiesChanged = (): void => {
    const { selected } = this;
    if (selected && presentTabs(this.host.tabs()).some(({ key }) => key === selected.key)) this.refresh();
  };

  private get buttons() {
    return this.host.row.parts.btnGroup;
  }

  private indexOf(key: TabKey | undefined): number {
    return this.present.findIndex((tab) => tab.key === key);
  }

  private buildButtons(): void {
    const present = presentTabs(this.host.tabs());
    const same = present.length === this.present.length && present.every(({ key }, at) => this.indexOf(key) === at);
    this.present = present;
    if (!same) {
      this.host.row.clear();
      for (const tab of present) this.addButton(tab);
    }
    for (const tab of present) this.buttonOf(tab.key)?.set({ locked: !isTabOpen(tab) });
  }

  private addButton(tab: Tab): void {
    const name = tab.name ?? `tab_${tab.key}`;
    const button = tab.button?.() ?? this.createButton(tab);
    button.set({ name, tabKey: tab.key });
    if (tab.isGlobal) button.markGlobal();
    if (tab.ribbon) button.mark(tab.ribbon);
    this.host.row.addButton(button);
    if (tab.redDot) bindRedPoint(button, () => isTabRed(tab), tab.redDot.events);
  }

  private createButton({ label, icon }: Tab): TabButton {
    const words = Language.getString(label);
    return icon ? new IconTabButton(words, icon) : new TabButton(this.host.buttonSkin).set({ label: words });
  }

  private keepSelection(): void {
    const open = this.present.filter((tab) => isTabOpen(tab));
    const { key: current } = this.selected ?? {};
    const heir = open.find(({ succeeds }) => succeeds !== undefined && succeeds === current);
    const tab = open.find(({ key }) => key === current) ?? heir ?? open[0];
    if (tab) this.buttons.selectedIndex = this.indexOf(tab.key);
    else this.turnTo(undefined);
  }

  private checkOpen(event: ChangingEvent): void {
    const tab = this.present[event.index];
    if (tab && !isTabOpen(tab, true)) event.preventDefault();
  }

  private selectionChanged(): void {
    this.turnTo(this.present[this.buttons.selectedIndex]);
  }

  private turnTo(tab: Tab | undefined): void {
    if (tab?.key === this.selected?.key) return;
    this.selected = tab;
    this.shownPage?.set({ visible: false }).pageHidden?.();
    this.shownPage = undefined;
    this.showPage();
    if (tab && tab === this.selected && !this.host.pages.disposed) this.host.tabChanged(tab);
  }

  private showPage(): void {
    const tab = this.selected;
    if (!tab) return;
    const page = this.livePage(tab.key);
    if (page) this.reveal(tab, page);
    else if (typeof tab.page === "function") this.reveal(tab, tab.page());
    else void this.loadPage(tab, tab.page);
  }

  /** After a failure the player has been told, and selecting the tab again tries again. */
  private async loadPage(tab: Tab, source: LazyClass<new () => TabPage>): Promise<void> {
    const Page = await App.ui.loadView(source.id, source);
    this.host.pages.own(() => App.ui.releaseArt(source.id));
    if (!Page || this.host.pages.disposed || tab.key !== this.selected?.key) return;
    this.reveal(tab, this.livePage(tab.key) ?? new Page());
  }

  private livePage(key: TabKey): TabPage | undefined {
    const page = this.pages.get(key);
    return page?.disposed ? undefined : page;
  }

  private reveal({ key, params: ownParams = [] }: Tab, page: TabPage): void {
    const params = [...ownParams, ...(this.waiting.get(key) ?? [])];
    this.waiting.delete(key);
    if (params.length > 0) noteOpening(page, () => page.preData?.(...params));
    if (page === this.shownPage) return;
    this.pages.set(key, page);
    this.shownPage = page.set({ visible: true });
    if (!page.parent) this.host.pages.addChild(page);
    const shown = () => noteOpening(page, () => page === this.shownPage && page.pageShown?.());
    if (page.stage) shown();
    // The first page of a frame that is just being opened has yet to be built.
    else page.once("addedToStage", shown);
  }
}
