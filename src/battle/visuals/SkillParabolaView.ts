import { GConfig } from "@/core/GConfig";
import { GEase } from "@/core/ui/graphics/GEase";
import { FACING_DOWN } from "@/widgets/effects/effectFormat";
import { ProjectileView } from "./ProjectileView";
import { playEffect } from "./playEffect";
import { showRandom } from "./showRandom";

const STEP_MS = 16.5;
const SPEED_SHARE = 0.8;
/** Where the curve's control point lies, in shares of the flight's width: how far along, and how high. */
const PEAK_ALONG = 0.6;
const PEAK_HEIGHT = 0.8;

/** Flies in an arc, upright, and drops a trail of effects. Pooled. */
export class SkillParabolaView extends ProjectileView {
  private trail: readonly string[] = [];

  override shoot(key: string, x: number, y: number, tx: number, ty: number, trail: readonly string[] = []): void {
    this.trail = trail;
    super.shoot(key, x, y, tx, ty);
    this.rotation = 0;
  }

  protected get stepTime(): number {
    return STEP_MS;
  }

  protected get speed(): number {
    return GConfig.SHOOT_SPEED * SPEED_SHARE;
  }

  protected flyTo(step: number, count: number): void {
    const { from, tx, ty } = this;
    const width = tx - from.x;
    const peakY = Math.min(from.y, ty) - Math.abs(width * PEAK_HEIGHT);
    this.x = GEase.bezier(from.x, from.x + width * PEAK_ALONG, tx, step / count);
    this.y = GEase.bezier(from.y, peakY, ty, step / count);
    playEffect(showRandom.pick(this.trail), FACING_DOWN, this.x, this.y, tx, ty);
  }
}
