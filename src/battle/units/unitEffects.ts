import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import type { XY } from "@/core/utils/GMath";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { AvatarHelp } from "@/world/avatar/AvatarHelp";
import { DamageCode } from "../records/DamageCode";
import type { DamageVO } from "../records/DamageVO";
import type { SkillShow } from "../records/skillTables";
import { FightEffects } from "../visuals/FightEffects";
import { SkillAction } from "../visuals/SkillAction";
import type { UnitFigure } from "./UnitMover";

const TICK_EFFECTS: Partial<Record<number, string>> = {
  [DamageCode.Burn]: FightEffects.BURNING,
  [DamageCode.Poison]: FightEffects.POISONED,
};

/** At the lowest display quality a fight has only figures, numbers and the words of buffs. */
export function showsEffects(): boolean {
  return App.gamesetting.isHigher(DisplayQuality.Middle);
}

export function playHitEffect(effect: string | undefined, target: UnitFigure): void {
  if (!effect || !App.gamesetting.isHigher(DisplayQuality.High)) return;
  SkillAction.do(effect, AvatarHelp.reverseDirection8(target.direction8), target.bx, target.by);
}

/** Flames or bubbles on a unit that a buff has just hurt. */
export function playTickEffect({ c }: DamageVO, target: UnitFigure): void {
  if (typeof c === "number") playHitEffect(TICK_EFFECTS[c], target);
}

export function playDeathEffect({ x, y }: XY): void {
  if (showsEffects()) SkillAction.do(FightEffects.DIE_EFFECT, AvatarConsts.B_B, x, y);
}

/** An attack without an effect of its own shows only where it lands. */
export function playSkill(show: SkillShow, caster: UnitFigure, target: UnitFigure): void {
  if (!show.attack) playHitEffect(show.bruise, target);
  else if (showsEffects()) SkillAction.action(show, caster, target);
}
