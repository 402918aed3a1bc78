import { drawQueue } from "@/engine";
import type { MapEffectRecord } from "../map/MapData";
import { MapEffectView } from "./MapEffectView";
import { nearestLap } from "./nearestLap";

/** An effect that belongs to the landscape, such as a lantern's flame. Where the ground repeats, so does it. */
export class MapElementEffect extends MapEffectView {
  private homeX = 0;

  constructor() {
    super();
    this.own(drawQueue.beforeEveryDraw(() => this.set({ x: nearestLap(this.homeX) })));
  }

  override play(record: MapEffectRecord): void {
    this.homeX = record.x ?? 0;
    super.play(record);
  }
}
