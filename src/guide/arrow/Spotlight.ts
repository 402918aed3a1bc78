import { StageManager } from "@/core/StageManager";
import { type DisplayObject, Shape, Tween } from "@/engine";

const SHADE = { color: 0x05080f, alpha: 0.62 };
const RIM = { width: 2, color: 0xffe27a, alpha: 0.9 };
const MARGIN = 4;
const RADIUS = 12;
const DUSK_MS = 250;

/** Darkness over the whole screen but for one control. */
export class Spotlight extends Shape {
  private drawnFor = "";

  constructor() {
    super();
    this.set({ includeInLayout: false, touchEnabled: false });
    this.fall();
  }

  /** Also while it is there: a blink, which draws the eye to the control. */
  fall(): void {
    Tween.get<Spotlight>(this.set({ alpha: 0 })).to({ alpha: 1 }, DUSK_MS);
  }

  /** Follows the control; it is drawn anew only when that has moved. */
  lightUp(control: DisplayObject): void {
    const bounds = control.getStageBounds();
    const corner = this.globalToLocal(bounds.x, bounds.y);
    const [x, y] = [Math.round(corner.x) - MARGIN, Math.round(corner.y) - MARGIN];
    const [width, height] = [Math.round(bounds.width) + 2 * MARGIN, Math.round(bounds.height) + 2 * MARGIN];
    const place = [x, y, width, height].join();
    if (place === this.drawnFor) return;
    this.drawnFor = place;

    const { stageWidth, stageHeight } = StageManager;
    // The hole must lie within the darkness, also for a control that stands half outside the screen.
    const [marginX, marginY] = [stageWidth + width, stageHeight + height];
    this.clear()
      .rect(-marginX, -marginY, stageWidth + 2 * marginX, stageHeight + 2 * marginY)
      .fill(SHADE.color, SHADE.alpha)
      .roundRect(x, y, width, height, RADIUS)
      .cut()
      .roundRect(x, y, width, height, RADIUS)
      .stroke(RIM.width, RIM.color, RIM.alpha);
  }
}
