import { Image, resources } from "@/engine";
import { PoppingAction } from "../numbers/PoppingAction";

const SWELL = 2;

/** The picture of a critical upgrade, which pops up at a point of the stage. Pooled. */
export class UpgradeCritAction extends PoppingAction {
  private readonly picture = this.addChild(new Image());

  constructor() {
    super();
    this.picture.on("complete", () => this.centre(this.picture));
  }

  /** A multiple that has no picture shows nothing. */
  start(crit: number): void {
    const source = `game_json.game_crit_${crit}_png`;
    if (!resources.has(source)) {
      this.dispose();
      return;
    }
    this.picture.source = source;
    this.pop(SWELL);
  }

  recycle(): void {
    this.picture.source = null;
  }
}
