import { GObj } from "@/core/pools/GObj";
import { type DisplayObject, Image, Point, TICK_MS, Tween } from "@/engine";
import { UpgradeCritAction } from "./UpgradeCritAction";

const FADE_MS = 10 * TICK_MS;

/** Flashes a frame of light round a control, and pops crit pictures from its middle. */
export class CritMarker {
  private light: Image | undefined;
  private middle = new Point();

  /** The margins say how far the light reaches beyond the control. */
  constructor(
    private readonly source: string,
    private readonly marginX: number,
    private readonly marginY: number,
  ) {}

  /** A light that still shows starts over. */
  mark(control: DisplayObject): void {
    const { parent } = control;
    if (!parent) return;
    const { x, y, width, height } = control.getBoundsInParent();
    const { marginX, marginY } = this;
    this.middle = parent.localToGlobal(x + width / 2, y + height / 2);
    this.light?.dispose();
    // A light of its own each time: it becomes the child of a screen, which may dispose it.
    const light = new Image(this.source).set({ name: "critLight", includeInLayout: false, alpha: 0 });
    light.set({ x: x - marginX, y: y - marginY, width: width + 2 * marginX, height: height + 2 * marginY });
    this.light = parent.addChild(light);
    Tween.get(light).to({ alpha: 1 }, FADE_MS).to({ alpha: 0 }, FADE_MS).wait(TICK_MS).call(light.dispose, light);
  }

  /** At the control marked last. */
  pop(crit: number): void {
    GObj.create(UpgradeCritAction).set({ x: this.middle.x, y: this.middle.y }).start(crit);
  }
}
