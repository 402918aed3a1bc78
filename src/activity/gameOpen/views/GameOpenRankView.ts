/*
 * Shows the ranking of the running race, replacing the whole list view when the race changes,
 * because each one is built for a single list.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, skin } from "@/engine";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import type { GameOpenRace } from "../rules";

const rankViewSkin = skin("GameOpenRankView", () => ({ root: group(FILL), parts: {} }));

/** The list of the running race. */
export class GameOpenRankView extends BaseUI {
  private race: GameOpenRace | undefined;
  private list: WorldRankView | undefined;

  constructor() {
    super("GameOpenRankView", rankViewSkin);
  }

  pageShown(): void {
    this.list?.pageShown();
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GAME_OPEN_RANK_STEP], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { race } = App.gor;
    // The step event also comes when only a winner has become known, and then the current list
    // view is kept.
    if (race === this.race) return;
    this.list?.dispose();
    this.race = race;
    this.list = race && new WorldRankView(race.list);
    if (!this.list) return;
    this.addChild(this.list.set(FILL));
    // The page may already have been shown before this list existed, so the new list is told here.
    if (this.visible) this.list.pageShown();
  }
}
