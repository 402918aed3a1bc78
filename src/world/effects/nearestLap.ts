import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { BgMode } from "../map/MapData";

/** Where a thing that stands at `x` shows: where the ground repeats, at its copy nearest to the view. */
export function nearestLap(x: number): number {
  const { scene } = App.scene;
  if (!scene?.sceneWidth || !(scene.mode & BgMode.noborder)) return x;
  const viewCentre = StageManager.stageWidthHalf - scene.x;
  return x + Math.round((viewCentre - x) / scene.sceneWidth) * scene.sceneWidth;
}
