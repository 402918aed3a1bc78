import { Bitmap, Container, resources } from "@/engine";
import { clamp } from "@/engine/math";
import type { PlateRecord } from "./PlateRecord";
import { centre } from "./plateText";

/** Smaller changes are not worth a redraw. */
const LEAST_CHANGE = 0.05;

/** The health bar of a name plate, centred on x = 0. */
export class HealthBar extends Container {
  readonly background: Bitmap;
  readonly fill: Bitmap;
  private readonly fullWidth: number;
  private shown = 1;

  constructor(backgroundSource: string, fillSource: string, inset: { x: number; y: number }) {
    super();
    this.background = this.addChild(new Bitmap(resources.getTexture(backgroundSource)));
    centre(this.background);
    this.fill = this.addChild(new Bitmap(resources.getTexture(fillSource)));
    this.fill.set({ x: this.background.x + inset.x, y: inset.y });
    this.fullWidth = this.fill.width;
  }

  get progress(): number {
    return this.shown;
  }

  showHealth(attr: PlateRecord["attr"], force: boolean): void {
    if (attr) this.setProgress(attr.hp > 0 ? attr.lefthp / attr.hp : 1, force);
  }

  /** Empty and full are always drawn, however small the step to them. */
  setProgress(progress: number, force = false): void {
    const share = clamp(progress, 0, 1);
    const atEnd = share === 0 || share === 1;
    if (!force && !atEnd && Math.abs(share - this.shown) < LEAST_CHANGE) return;
    this.shown = share;
    this.fill.visible = share > 0;
    this.fill.width = this.fullWidth * share;
  }
}
