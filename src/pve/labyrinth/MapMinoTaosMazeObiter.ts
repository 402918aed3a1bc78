/*
 * Runs the labyrinth fight on one map that is reused for floor after floor. The layers counter
 * ties it together: it shifts the boss and the player's goal upwards by whole map heights, and
 * grows once a floor's nodes are in. Floor numbers come from App.godsplane.mazeInfo, where l_ is
 * the last floor done, hence the + 1 for display.
 */
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import type { NodeVO } from "@/battle/maps/NodeVO";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import type { MapData } from "@/world/map/MapData";
import type { MapResult } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { ExpCampView } from "../modes/hud/ExpCampView";

/** The labyrinth: each floor lies one map height above the last, and the player walks up to its guard. */
export class MapMinoTaosMazeObiter extends MapBattleObiter {
  protected override readonly exitQuestion = "visit_leave";
  private readonly panel = new ExpCampView();
  private readonly entryFloor = App.godsplane.mazeInfo.l_;
  /** How many floors have been placed, each above the one before. */
  private layers = 0;

  override dispose(): void {
    super.dispose();
    this.panel.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.panel.show();
  }

  protected override resetBossPos(node: NodeVO): void {
    super.resetBossPos(node);
    // Up is negative y: with a map height of 1000 and two layers placed, a boss at 300 goes to
    // -1700.
    node.y -= this.layers * this._mapH;
  }

  protected override onNodesAdded(): void {
    this.showLayer();
    const { x, y } = this._birthNodes[0] ?? { x: 0, y: 0 };
    if (this.layers > 0) this._playerHandler.toPoint({ x, y: y - this.layers * this._mapH });
    else super.onNodesAdded();
    // Counted last, so the first floor uses the base class's start and the second is offset by one
    // height.
    this.layers++;
  }

  protected override __mapResultHandler(result: MapResult): void {
    if (this._mapStatus === MapStatus.Over) return;
    this.endRun();
    const { l_: level, hl_: ct } = App.godsplane.mazeInfo;
    App.result.resultCamp({ ...result, level, ct });
  }

  private showLayer(): void {
    const { mazeInfo } = App.godsplane;
    const { l_: floor, prel = 0, skip } = mazeInfo;
    const banner = new MapLayersEffect();
    if (skip) {
      banner.showJump(prel + 1, floor + 1);
      showTip("camp_floors_skipped", prel + 1, floor + 1);
    } else banner.show(floor + 1);
    // Cleared after the jump was announced, so the next floor gets the plain banner.
    mazeInfo.skip = false;
    // Entered at l_ 5 and now at 7, the panel gets floor 8 and 2 floors climbed.
    this.panel.updateFloor(floor + 1, Math.max(0, floor - this.entryFloor));
  }
}
