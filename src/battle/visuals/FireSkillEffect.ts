import { GApp } from "@/core/GApp";
import { Container } from "@/engine";
import { FACING_DOWN } from "@/widgets/effects/effectFormat";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { FightEffects } from "./FightEffects";
import { playEffect } from "./playEffect";
import { showRandom } from "./showRandom";

const FIGURE_HEIGHT = 250;
/** Milliseconds from the cast at which the figure begins to grow, to shake and to shrink. */
const GROWS_AT = 200;
const SHAKES_AT = 450;
const SHRINKS_AT = 1200;
const GROWTH = 0.1;
const SHRINKAGE = 0.14;
const SHAKE_RANGE = 5;
const TICKS_PER_SHAKE = 4;

/** Raises the figure of a fire skill over its own position. Place it, then give it the skill. */
export class FireSkillEffect extends Container {
  private readonly figure = this.addChild(new FigureView());
  private startTime = 0;
  private ticks = 0;

  set skillVo(skill: SkillAttackVO) {
    this.startTime = GApp.timer;
    this.figure.updatePart(skill.eff);
    this.figure.set({ y: -FIGURE_HEIGHT, scale: 0 });
    playEffect(this.groundEffectOf(skill), FACING_DOWN, this.x, this.y);
    GApp.avatarLayer.registerEffect(this);
  }

  update(): void {
    const age = GApp.timer - this.startTime;
    const { figure } = this;
    if (age >= SHRINKS_AT) {
      figure.scale = Math.max(0, figure.scale - SHRINKAGE);
      if (figure.scale === 0) this.dispose();
    } else if (age >= SHAKES_AT) {
      if (++this.ticks % TICKS_PER_SHAKE === 0) figure.set({ x: jitter(), y: jitter() - FIGURE_HEIGHT });
    } else if (age >= GROWS_AT) {
      figure.scale = Math.min(1, figure.scale + GROWTH);
    }
  }

  protected groundEffectOf(_skill: SkillAttackVO): string {
    return FightEffects.FIRE_SKILL_CAST;
  }
}

function jitter(): number {
  return showRandom.between(-SHAKE_RANGE, SHAKE_RANGE);
}
