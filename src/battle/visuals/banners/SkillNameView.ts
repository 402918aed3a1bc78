import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { anchorAtCentre, Bitmap, type Texture } from "@/engine";
import { clamp } from "@/engine/math";
import { Motion } from "../Motion";

const MOTION = new Motion({ alpha: 0.3, scale: 0.7 }, [
  { until: 10, by: { alpha: 0.07, scale: 0.15 } },
  { until: 20, by: { y: 1, scale: -0.13 } },
  { until: 50, by: { y: -2 } },
  { until: 70, by: { y: -1, alpha: -0.05 } },
]);

/** How far apart two names must be to be read one by one. */
const LINE = 56;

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
    this.startX = this.keptInSight(x);
    GApp.avatarLayer.registerEffect(this);
    this.startY = this.aboveOthers(this.startX, y);
    MOTION.apply(this, 0, this.startX, this.startY);
  }

  update(): void {
    if (!MOTION.apply(this, ++this.tick, this.startX, this.startY)) this.finish();
    else if (this.scaleX > 1) this.x = this.keptInSight(this.startX, this.scaleX);
  }

  recycle(): void {
    this.texture = null;
    GApp.avatarLayer.unregisterEffect(this);
  }

  protected finish(): void {
    this.dispose();
  }

  /** Whoever casts at the screen's edge still has the whole name shown. */
  private keptInSight(x: number, scale = 1): number {
    const left = GApp.avatarLayer.globalToLocal(0, 0).x;
    const right = GApp.avatarLayer.globalToLocal(StageManager.stageWidth, 0).x;
    const half = Math.min(scale * this.width, right - left) / 2;
    return x < left || x > right ? x : clamp(x, left + half, right - half);
  }

  /** Those who cast side by side at the same moment have their names one over another. */
  private aboveOthers(x: number, y: number): number {
    const others = this.parent?.children.filter((other) => other instanceof SkillNameView && other !== this) ?? [];
    let free = y;
    for (const other of others.sort((a, b) => b.y - a.y)) {
      const isBeside = Math.abs(other.x - x) >= (other.width + this.width) / 2;
      if (!isBeside && Math.abs(other.y - free) < LINE) free = other.y - LINE;
    }
    return free;
  }
}
