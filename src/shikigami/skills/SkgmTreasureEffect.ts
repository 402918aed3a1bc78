import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import { FireSkillEffect } from "@/battle/visuals/FireSkillEffect";
import { treasureEffectOf } from "../shikigamiArt";

/** Raises the figure of a treasure over the foe, above a seal in the colour of its companion's element. */
export class SkgmTreasureEffect extends FireSkillEffect {
  /** Answers whether the skill is of a kind that has such a figure. */
  static do(skill: SkillAttackVO | undefined, x: number, y: number): boolean {
    if (skill?.st !== SkillType.ShikigamiTreasure && skill?.st !== SkillType.Fire) return false;
    const effect = skill.st === SkillType.Fire ? new FireSkillEffect() : new SkgmTreasureEffect();
    effect.set({ x, y }).skillVo = skill;
    return true;
  }

  protected override groundEffectOf({ temp }: SkillAttackVO): string {
    return treasureEffectOf(temp?.p1 ?? 0);
  }
}
