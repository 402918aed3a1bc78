import { GApp } from "@/core/GApp";
import { GMath, type XY } from "@/core/utils/GMath";
import { AvatarHelp } from "@/world/avatar/AvatarHelp";
import { SkillView } from "./SkillView";

/** A projectile faces a point this far above its target. */
const AIM_LIFT = 50;
const UNTIL_IT_LANDS = 0;

/** An effect that flies to a point in timed steps, and disposes itself there. */
export abstract class ProjectileView extends SkillView {
  protected from: XY = { x: 0, y: 0 };
  private launchTime = 0;

  shoot(key: string, x: number, y: number, tx: number, ty: number): void {
    this.from = { x, y };
    this.set({ x, y, rotation: GMath.angle(x, y, tx, ty) });
    this.start(key, AvatarHelp.getDirection8(x, y, tx, ty - AIM_LIFT), UNTIL_IT_LANDS, tx, ty);
  }

  override update(): void {
    super.update();
    const step = Math.floor((GApp.timer - this.launchTime) / this.stepTime);
    const count = Math.ceil(this.distance / this.speed);
    if (step > count || count === 0) this.dispose();
    else this.flyTo(step, count);
  }

  protected override register(): void {
    this.launchTime = GApp.timer;
    super.register();
  }

  protected get distance(): number {
    return GMath.distance(this.from.x, this.from.y, this.tx, this.ty);
  }

  /** The milliseconds and the pixels of one step. */
  protected abstract get stepTime(): number;
  protected abstract get speed(): number;

  protected abstract flyTo(step: number, count: number): void;
}
