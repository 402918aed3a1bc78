import { Ease, Group, image, Tween } from "@/engine";
import { achievementArt } from "../achievementArt";

const CLOUD = { width: 520, height: 460 };
const DRIFT_MS = 450;
const REST_MS = 120;

/** Two clouds that meet over a place, and part again. */
export class CloudCurtain extends Group {
  constructor(
    private readonly span: number,
    private readonly covered: () => void,
  ) {
    super();
    this.touchEnabled = false;
    this.drift(-CLOUD.width, this.span / 2 - CLOUD.width * 0.7, () => this.covered());
    this.drift(this.span, this.span / 2 - CLOUD.width * 0.3, () => undefined);
  }

  private drift(from: number, to: number, met: () => void): void {
    const cloud = this.addChild(image(achievementArt.track("cloud"), { ...CLOUD, x: from, y: -60 }));
    Tween.get(cloud)
      .to({ x: to }, DRIFT_MS, Ease.quadOut)
      .call(met)
      .wait(REST_MS)
      .to({ x: from }, DRIFT_MS, Ease.quadIn)
      .call(() => this.dispose());
  }
}
