/*
 * Holds one page at a time and swaps it when the season passes between ladder and finals. Info
 * events lead to updateView, which checks whether the page still fits, and the heartbeat leads to
 * poll, which asks the server for fresh data at most once a minute.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { CROSS_ARENA_UI_DATA } from "../protocol";
import { CrossArenaFinalsView } from "./CrossArenaFinalsView";
import { CrossArenaHomeView } from "./CrossArenaHomeView";

const POLL_MS = 60_000;

const arenaSkin = skin("CrossArenaView", () => {
  const pageGroup = group(FILL);
  return { root: pageGroup, parts: { pageGroup } };
});

/** Shows the ladder or the finals, whichever the season is in. */
export class CrossArenaView extends BaseUI<PartsOf<typeof arenaSkin>> {
  /**
   * Minus infinity lets the first poll through whatever GApp.timer holds. A start at 0 would hold
   * it back while the timer is below 60000.
   */
  private preTime = Number.NEGATIVE_INFINITY;
  private shown: CrossArenaHomeView | CrossArenaFinalsView | undefined;

  constructor() {
    super("CrossArenaView", arenaSkin);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.CROSS_ARENA_INFO, this.updateView);
    this.addGevent(QVEvent.HEARTBEAT, this.poll);
  }

  protected override initData(): void {
    this.updateView();
    this.poll();
  }

  private poll(): void {
    if (GApp.timer - this.preTime < POLL_MS) return;
    // Noted when the request goes out and not when the answer comes, so a slow answer causes no
    // further requests within the minute.
    this.preTime = GApp.timer;
    CommonMsgProxy.getUiData(CROSS_ARENA_UI_DATA);
  }

  /** Another state of the season gets a page of its own; the present one hears of changes by itself. */
  private updateView(): void {
    const Page = App.crossArena.isFinals ? CrossArenaFinalsView : CrossArenaHomeView;
    // Keeps a page that still fits, along with its scroll position and any pending search. A new
    // page on each info event would lose both.
    if (this.shown instanceof Page) return;
    this.shown?.dispose();
    this.shown = this.parts.pageGroup.addChild(new Page());
  }
}
