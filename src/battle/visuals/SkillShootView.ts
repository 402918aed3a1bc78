import { GConfig } from "@/core/GConfig";
import { ProjectileView } from "./ProjectileView";

/** Flies in a straight line. Its art points to the right. Pooled. */
export class SkillShootView extends ProjectileView {
  protected get stepTime(): number {
    return GConfig.FRAME_TIME;
  }

  protected get speed(): number {
    return this.sheet?.shootSpeed || GConfig.SHOOT_SPEED;
  }

  protected flyTo(step: number): void {
    const share = (step * this.speed) / this.distance;
    this.x = this.from.x + (this.tx - this.from.x) * share;
    this.y = this.from.y + (this.ty - this.from.y) * share;
  }
}
