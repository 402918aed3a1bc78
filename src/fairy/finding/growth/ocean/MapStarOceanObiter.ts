/*
 * Carries a visit to the star ocean from its first floor to its result. The reward panel is
 * created in `init`, which fixes the floor it counts from, and is disposed together with this
 * object. In between, each new floor is announced once.
 */
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { App } from "@/core/App";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import type { MapData } from "@/world/map/MapData";
import type { MapResult } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { FFStarOceanCampView } from "./FFStarOceanCampView";

/** The star ocean: floor follows floor until time or life runs out. */
export class MapStarOceanObiter extends MapBattleObiter {
  /** Each floor has paid as it was cleared. */
  protected override readonly exitQuestion = "camp_leave";
  private panel: FFStarOceanCampView | undefined;
  /**
   * No floor is -1, so the first one is announced even when the record stands at 0.
   */
  private shownFloor = -1;

  override dispose(): void {
    super.dispose();
    this.panel?.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.panel = new FFStarOceanCampView();
    this.panel.show();
  }

  protected override onNodesAdded(): void {
    const { l_: floor } = App.ff.starOceanInfo;
    // The record holds the floors passed, so the one being entered is one higher: 4 passed
    // announces 5. Nodes added again on the same floor announce nothing.
    if (floor !== this.shownFloor) new MapLayersEffect().show(floor + 1);
    this.shownFloor = floor;
    super.onNodesAdded();
  }

  protected override __mapResultHandler(result: MapResult): void {
    // A result that arrives after the end is dropped, so the run isn't ended twice.
    if (this._mapStatus === MapStatus.Over) return;
    this.endRun();
    const { l_: level, hl_: ct } = App.ff.starOceanInfo;
    // Written after the spread, the record's floors replace any `level` and `ct` in the result.
    App.result.resultCamp({ ...result, level, ct });
  }
}
