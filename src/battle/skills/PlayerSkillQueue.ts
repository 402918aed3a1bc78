import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillUtils } from "./SkillUtils";

declare module "@/world/follow/CompanionEntry" {
  interface CompanionEntry {
    /** Never sent: the follow controller of a robot adds it. */
    queue?: PlayerSkillQueue;
  }
}

/** Skills that take turns: of those that are ready, the one that has waited longest goes first. */
export class PlayerSkillQueue {
  private readonly skills = new Set<SkillAttackVO>();

  add(skill: SkillAttackVO): void {
    this.skills.add(skill);
  }

  remove(skill: SkillAttackVO): void {
    this.skills.delete(skill);
  }

  /** The skill that is due, if need be among those that fit. It stays so until its caster starts its cooldown. */
  getSkillVo(fits: (skill: SkillAttackVO) => boolean = () => true): SkillAttackVO | undefined {
    return longestReady([...this.skills].filter(fits));
  }

  dispose(): void {
    this.skills.clear();
  }
}

export function longestReady(skills: Iterable<SkillAttackVO>): SkillAttackVO | undefined {
  let first: SkillAttackVO | undefined;
  for (const skill of skills) if (!first || skill.atkTime < first.atkTime) first = skill;
  return first && SkillUtils.isReady(first) ? first : undefined;
}
