import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { drawQueue } from "@/engine";
import { BgMode, type MapEffectRecord } from "../map/MapData";
import { MapEffectView } from "./MapEffectView";

/** An effect that belongs to the landscape, such as a lantern's flame. Where the ground repeats, so does it. */
export class MapElementEffect extends MapEffectView {
  private homeX = 0;

  constructor() {
    super();
    this.own(drawQueue.beforeEveryDraw(() => this.moveToNearestLap()));
  }

  override play(record: MapEffectRecord): void {
    this.homeX = record.x ?? 0;
    super.play(record);
  }

  private moveToNearestLap(): void {
    const { scene } = App.scene;
    if (!scene?.sceneWidth || !(scene.mode & BgMode.noborder)) return;
    const viewCentre = StageManager.stageWidthHalf - scene.x;
    this.x = this.homeX + Math.round((viewCentre - this.homeX) / scene.sceneWidth) * scene.sceneWidth;
  }
}
