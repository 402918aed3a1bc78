import { GApp } from "@/core/GApp";
import { anchorAtCentre, Bitmap, type Texture } from "@/engine";
import { Motion } from "../Motion";

const MOTION = new Motion({ alpha: 0.3, scale: 0.7 }, [
  { until: 10, by: { alpha: 0.07, scale: 0.15 } },
  { until: 20, by: { y: 1, scale: -0.13 } },
  { until: 50, by: { y: -2 } },
  { until: 70, by: { y: -1, alpha: -0.05 } },
]);

/** A skill's name, which pops up over its caster and floats away. Pooled. */
export class SkillNameView extends Bitmap {
  private tick = 0;
  private startX = 0;
  private startY = 0;

  setName(texture: Texture | undefined): void {
    if (texture) this.set({ texture, ...anchorAtCentre(texture) });
  }

  start(x: number, y: number): void {
    if (!this.texture) return;
    this.tick = 0;
    this.startX = x;
    this.startY = y;
    MOTION.apply(this, 0, x, y);
    GApp.avatarLayer.registerEffect(this);
  }

  update(): void {
    if (!MOTION.apply(this, ++this.tick, this.startX, this.startY)) this.finish();
  }

  recycle(): void {
    this.texture = null;
    GApp.avatarLayer.unregisterEffect(this);
  }

  protected finish(): void {
    this.dispose();
  }
}
