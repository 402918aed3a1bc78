import { EffectCache } from "./EffectCache";
import { MovieEffect } from "./MovieEffect";

const SKILL_INTERVAL = 100;

/** A sheet effect inside an avatar. Pooled. */
export class SkillEffect extends MovieEffect {
  /** Keeps the sheet loaded through the clean-up after a map. */
  cache = false;

  override start(key: string, direction?: number, loops?: number): void {
    EffectCache.instance.setTempCache(key, !this.cache);
    super.start(key, direction, loops);
  }

  override recycle(): void {
    this.cache = false;
    super.recycle();
  }

  protected override get defaultInterval(): number {
    return SKILL_INTERVAL;
  }
}
