import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import type { GameEvents } from "@/core/events/GEvent";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import type { SkillSet } from "./BaseSkillAI";
import type { PlayerSKillAI } from "./PlayerSKillAI";
import { SkillUtils } from "./SkillUtils";

declare module "@/core/features/defineFeature" {
  interface FeatureDefinition {
    skillSources?: readonly SkillSource[];
  }
}

/** A growth system's share of the player's skills. */
export interface SkillSource {
  /** The events after which its skills may have changed. */
  events: readonly (keyof GameEvents)[];
  rebuild(ai: PlayerSKillAI): void;
}

/** A skill that the player owns. */
export interface OwnedSkill {
  /** Nothing where the tables have no such skill; it is then passed over. */
  temp: SkillTemp | undefined;
  grade: number;
  sort?: number;
  /** Effects in place of the usual ones. */
  eff?: string;
  cast?: string;
  /** The key of its record, where that is not the family key. */
  key?: number;
}

/** The skill of a growth item: the base id in its upgrade row, plus the level. */
export function skillOfItem(masType: number, sonType: number, level: number, grade = 1): SkillTemp | undefined {
  const base = UpgradeTempCate.getTempByParams(masType, sonType, grade)?.skillid;
  return base ? TemplateManager.getSkillTempById(base + level) : undefined;
}

/** The effect that goes with a growth system's skin. */
export function effectOfSkin(masType: number, skin: number): string | undefined {
  return UpgradeTempCate.getTempByParams(masType, skin, 1)?.modulstr;
}

/**
 * A source that lists the skills which the player owns now; they replace the ones that it listed before. Records, and
 * with them cooldowns, carry over.
 */
export function skillSource(options: {
  events: SkillSource["events"];
  into: "takeSkill" | "specialSkill" | "newbladeSkill" | "phantomGodSkill" | "phantomTaleSkill";
  skills(): readonly OwnedSkill[];
  /** False for taken skills that are cast only when they are handed in. */
  queued?: boolean;
  /** Sets what else its records need. */
  finish?(skill: SkillAttackVO): void;
  /** Runs after each rebuild. */
  announce?(): void;
}): SkillSource {
  const { events, into, queued, skills, finish, announce } = options;
  let held: SkillAttackVO[] = [];

  function save(ai: PlayerSKillAI, skill: SkillAttackVO): void {
    if (into === "takeSkill") ai.saveTakeSkillVo(skill, queued);
    else if (into === "specialSkill") ai.saveSpecialSkillVo(skill);
    else ai[into].set(skill.id, skill);
  }

  return {
    events,
    rebuild(ai) {
      const listed = skills();
      // A growth system that has outgrown the table keeps the last level that it had.
      if (into === "specialSkill" && listed.some(({ temp }) => !temp)) return;
      takeOff(ai, ai[into], held);
      held = listed.flatMap((owned) => build(ai, owned) ?? []);
      for (const skill of held) {
        finish?.(skill);
        save(ai, skill);
      }
      announce?.();
    },
  };
}

function takeOff(ai: PlayerSKillAI, from: SkillSet, skills: readonly SkillAttackVO[]): void {
  for (const skill of skills) {
    from.delete(skill.id);
    ai.removeSkillToQueue(skill);
  }
}

function build(ai: PlayerSKillAI, { temp, grade, sort, eff, cast, key }: OwnedSkill): SkillAttackVO | undefined {
  if (!temp) return undefined;
  const id = key ?? SkillUtils.getSonTypeByTemp(temp);
  const skill = SkillUtils.prepare(temp, ai.recordOf(id), grade);
  return Object.assign(skill, { id, eff, cast, sort: sort ?? skill.sort });
}
