/*
 * Runs the home page, with one row for each open mode that has an entry in roadModes. The rows
 * themselves are the only record of what is shown: their modes are compared with the open ones
 * whenever a gate event arrives, and they are rebuilt on a difference. Showing the page makes the
 * rows ask for their data, at most once within LASTS_MS.
 */
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { GuideView } from "@/core/guide/GuideView";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { RoadGoods, RoadMode, RoadSwitch } from "../protocol";
import { openModes, roadModes } from "../roadModes";
import { FairyRoadMainItem } from "./FairyRoadMainItem";
import { fairyRoadMainSkin } from "./FairyRoadMainView.skin";

/** How long the answers of the modes are good for. */
const LASTS_MS = 60_000;

/** The road's home page: the way into each of its modes. */
export class FairyRoadMainView extends BaseUI<PartsOf<typeof fairyRoadMainSkin>> {
  /**
   * Minus infinity makes the first difference infinite, so the first showing asks whatever the
   * timer stands at.
   */
  private askedAt = Number.NEGATIVE_INFINITY;

  constructor() {
    super("FairyRoadMainView", fairyRoadMainSkin);
  }

  pageShown(): void {
    // Asked at 100000, a return at 130000 is 30000 later and sends nothing; at 160000 the
    // difference is no longer below 60000 and the rows ask again.
    if (GApp.timer - this.askedAt < LASTS_MS) return;
    this.askedAt = GApp.timer;
    for (const row of this.rows) row.request();
  }

  protected override initEvent(): void {
    const { shopBtn } = this.parts;
    this.onTap(shopBtn, this.openShop);
    TweenPlugin.showBtnTween(shopBtn);
    this.refreshOn(GATE_EVENTS, this.updateModes);
  }

  protected override initData(): void {
    const { coinView, figure } = this.parts;
    coinView.follow(RoadGoods.coin);
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, figure, HidePart.Mount);
    // The rows have to be built before the guide steps below, which look for two of them by mode.
    this.updateModes();
    App.guide.execute(GuideView.FairyRoad, 2, this.rowOf(RoadMode.Wandering));
    App.guide.execute(GuideView.FairyRoad, 3, this.rowOf(RoadMode.WarGodHall));
    // Type 0 means that no road has been joined yet, so the choice is offered at once.
    if (App.fairyroad.fairyRoadType === 0) void App.ui.showPopup("FairyRoadJoinPop");
  }

  private rowOf(mode: number): FairyRoadMainItem | undefined {
    return this.rows.find((row) => row.mode === mode);
  }

  /**
   * Filters the children into a new array, so a loop over it is not disturbed when rows are
   * disposed of.
   */
  private get rows(): FairyRoadMainItem[] {
    return this.parts.modeGroup.children.filter((child) => child instanceof FairyRoadMainItem);
  }

  private updateModes(): void {
    const { modeGroup } = this.parts;
    const open = openModes();
    // Compared as joined text, so the order counts as well as the modes. An unchanged list keeps
    // its rows, along with what they show.
    if (String(open) === String(this.rows.map(({ mode }) => mode))) return;
    for (const row of this.rows) row.dispose();
    for (const mode of open) {
      const entry = roadModes.get(mode);
      if (!entry) continue;
      const row = modeGroup.addChild(new FairyRoadMainItem(mode, entry));
      row.on("reveal", () => this.reveal(row));
    }
  }

  /** Scrolls no further than it takes to see the whole row. */
  private reveal({ y, height }: FairyRoadMainItem): void {
    const { modes } = this.parts;
    // With a view 400 high, a row at 500 that is 120 high needs a scroll of at least 220 to show
    // its bottom and at most 500 to show its top. From 0 it moves to 220, from 600 back to 500,
    // and from 300 not at all. For a row taller than the view, the top wins.
    modes.scrollV = Math.min(Math.max(modes.scrollV, y + height - modes.height), y);
  }

  private openShop(): void {
    App.sound.playEff(SoundIds.click_3);
    if (isopen(RoadSwitch.Shop)) SwitchHelps.openExchangeShop(ExchangeTab.FairyRoad);
  }
}
