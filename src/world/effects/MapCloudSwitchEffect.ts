import { Ease, Group, image, Tween } from "@/engine";
import { mapEffectImage } from "./mapArt";

/** Where the clouds meet, in shares of the view, and from which side each comes. */
const CLOUDS = [
  [0.1, 0, -1],
  [0.6, 0.08, 1],
  [0, 0.25, -1],
  [0.5, 0.35, 1],
  [0.1, 0.5, -1],
  [0.6, 0.6, 1],
  [0, 0.75, -1],
  [0.5, 0.85, 1],
] as const;
const SCALE = 3;
const MS = 450;

/** Covers the view that it is added to with clouds, and uncovers it again. */
export class MapCloudSwitchEffect extends Group {
  private readonly clouds = CLOUDS.map(([x, y, side]) => {
    const cloud = this.addChild(image({ source: mapEffectImage("cloud1"), scaleX: SCALE, scaleY: SCALE, alpha: 0 }));
    return { cloud, x, y, side };
  });

  switchout(done: () => void): void {
    for (const { cloud, x, y, side } of this.clouds) {
      const at = (x - 0.3) * this.width;
      cloud.set({ x: at + side * this.width, y: (y - 0.15) * this.height });
      Tween.get(cloud).to({ x: at, alpha: 1 }, MS, Ease.quadOut);
    }
    Tween.get<MapCloudSwitchEffect>(this).wait(MS).call(done);
  }

  switchover(done: () => void): void {
    for (const { cloud, side } of this.clouds) {
      Tween.get(cloud).to({ x: cloud.x + side * this.width, alpha: 0 }, MS, Ease.quadIn);
    }
    Tween.get<MapCloudSwitchEffect>(this).wait(MS).call(done);
  }
}
