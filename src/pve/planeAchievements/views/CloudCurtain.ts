/*
 * Covers a place with two clouds that slide in from the left and right, rest and slide out again.
 * The covered callback runs once, when the clouds have met, so what lies beneath can be changed
 * unseen.
 */
import { Ease, Group, image, Tween } from "@/engine";
import { achievementArt } from "../achievementArt";

const CLOUD = { width: 520, height: 460 };
const DRIFT_MS = 450;
const REST_MS = 120;

interface Size {
  width: number;
  height: number;
}

/** Two clouds that meet over a place, and part again. */
export class CloudCurtain extends Group {
  constructor({ width, height }: Size, covered: () => void) {
    super();
    this.touchEnabled = false;
    // Clouds grow only for places higher than 460. For 480 by 348 zoom stays 1 and y is -56; the
    // left cloud stops at x -124 and the right one at 84, so together they span -124 to 604.
    const zoom = Math.max(1, height / CLOUD.height);
    const cloud = { width: CLOUD.width * zoom, height: CLOUD.height * zoom };
    const y = (height - cloud.height) / 2;
    this.drift({ ...cloud, x: -cloud.width, y }, width / 2 - cloud.width * 0.7, covered);
    this.drift({ ...cloud, x: width, y }, width / 2 - cloud.width * 0.3, () => undefined);
  }

  private drift(start: Size & { x: number; y: number }, to: number, met: () => void): void {
    const cloud = this.addChild(image(achievementArt.track("cloud"), start));
    Tween.get(cloud)
      .to({ x: to }, DRIFT_MS, Ease.quadOut)
      .call(met)
      .wait(REST_MS)
      .to({ x: start.x }, DRIFT_MS, Ease.quadIn)
      .call(() => this.dispose());
  }
}
