/*
 * Keeps a looping effect at a fixed offset from a moving point. The factory sets the target before
 * starting, and each update reads the target's position again.
 */
import type { XY } from "@/core/utils/GMath";
import { FACING_DOWN } from "@/widgets/effects/effectFormat";
import { SkillView } from "./SkillView";

const UNTIL_REMOVED = 0;

/** An effect that loops over a unit until its owner disposes it. Not pooled, since the map may dispose it first. */
export class DizzyBuffEffect extends SkillView {
  private target: Readonly<XY> | undefined;
  private offsetX = 0;
  private offsetY = 0;

  static createEffect(key?: string, target?: Readonly<XY>, offsetX = 0, offsetY = 0): DizzyBuffEffect | undefined {
    if (!key || !target) return undefined;
    const effect = new DizzyBuffEffect();
    effect.followTarget(target, offsetX, offsetY);
    effect.start(key, FACING_DOWN, UNTIL_REMOVED);
    return effect;
  }

  followTarget(target: Readonly<XY>, offsetX = 0, offsetY = 0): void {
    // Holds the object itself, so later changes to its x and y move the effect: a target at (100,
    // 50) with offsetY -20 puts it at (100, 30).
    this.target = target;
    this.offsetX = offsetX;
    this.offsetY = offsetY;
    this.follow();
  }

  override update(): void {
    super.update();
    this.follow();
  }

  override recycle(): void {
    // With no target, follow() leaves the position alone.
    this.target = undefined;
    super.recycle();
  }

  private follow(): void {
    if (!this.target) return;
    this.x = this.target.x + this.offsetX;
    this.y = this.target.y + this.offsetY;
  }
}
