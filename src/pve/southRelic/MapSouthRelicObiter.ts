import type { NodeVO } from "@/battle/maps/NodeVO";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { MapData } from "@/world/map/MapData";
import { MapTimeTravelCamp } from "../modes/boss/MapTimeTravelCamp";

const PATIENCE_MS = 3000;

/** The map on which a boss of the relic is fought. The boss may have fallen while the player was on the way. */
export class MapSouthRelicObiter extends MapTimeTravelCamp {
  protected override readonly exitQuestion = "southrelic57";
  private _bossIsFresh = false;

  constructor() {
    super(App.southRelic.getChallengeTime());
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.later(PATIENCE_MS, () => {
      if (!this._bossIsFresh) this.exit();
    });
  }

  protected override addNode(node: NodeVO): void {
    this._bossIsFresh = true;
    super.addNode(node);
  }

  /** The server sends whoever comes too late back without a word. */
  override dispose(): void {
    if (!this._bossIsFresh) showTip("southrelic26");
    super.dispose();
  }
}
