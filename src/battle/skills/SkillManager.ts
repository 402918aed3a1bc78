import { singleton } from "@/core/utils/singleton";
import { ActSkillInfo } from "../records/ActSkillInfo";
import type { LearnedSkill } from "./protocol";

/** The skills that the player has learned and inlaid (`App.skill`). */
export class SkillManager {
  /** By slot: a skill's son type, or an `InlaySlot`. */
  skillInalyInfo: readonly number[] = [];
  private learned = new Map<number, LearnedSkill>();

  static get instance(): SkillManager {
    return singleton(SkillManager);
  }

  setLearned(skills: readonly LearnedSkill[]): void {
    this.learned = new Map(skills.map((skill) => [skill.sonType, skill]));
  }

  getActSkillInfoBySonType(sonType: number): ActSkillInfo | undefined {
    const skill = this.learned.get(sonType);
    return skill && Object.assign(new ActSkillInfo(), { subType: sonType, lv: skill.grade });
  }

  getSealStar(sonType: number): number {
    return this.learned.get(sonType)?.star ?? 0;
  }

  /** The son types of the learned skills that are in no slot. */
  getCanWithActSkillList(): number[] {
    return [...this.learned.keys()].filter((sonType) => !this.skillInalyInfo.includes(sonType));
  }
}
