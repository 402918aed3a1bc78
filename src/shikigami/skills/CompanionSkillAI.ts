import { AttackVO } from "@/battle/records/AttackVO";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import type { SkillShow } from "@/battle/records/skillTables";
import type { SkillSet } from "@/battle/skills/BaseSkillAI";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { ShikigamiVo } from "../map/ShikigamiVo";
import { cardRow, presentRow } from "../model/rules";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The looks of the companions' skills and of their plain attacks, by family key. */
    SHIKIGAMI_SKILL_INFO: Readonly<Record<number, SkillShow>>;
    SHIKIGAMI_COMM_INFO: Readonly<Record<number, SkillShow>>;
    /** By slot, for an attack without a look of its own. */
    SHIKIGAMI_SKILL_GENRE: Readonly<Record<number, SkillShow>>;
  }
}

/** Decides with what a companion strikes next: the first of its skills that is ready, or else its plain attack. */
export abstract class CompanionSkillAI {
  private readonly attacks = new Map<number, AttackVO>();
  private readonly commSkills: SkillSet = new Map();

  /** The caller starts the skill's cooldown. */
  getSkillAttack(companion: ShikigamiVo): AttackVO {
    const ready = this.skillsOf(companion).find((skill) => skill && SkillUtils.isReady(skill));
    return this.formatAttackVO(ready, companion);
  }

  /** The skill whose cooldown shows over the companion. */
  abstract getQueueSkillByIndex(companion: ShikigamiVo): SkillAttackVO | undefined;

  formatAttackVO(skill: SkillAttackVO | undefined, companion: ShikigamiVo): AttackVO {
    const cast = skill ?? this.plainSkillOf(companion);
    const looks = skill ? StaticData.SHIKIGAMI_SKILL_INFO : StaticData.SHIKIGAMI_COMM_INFO;
    const attack = SkillUtils.formatAttack(cast, companion, this.getAttackVoByIndex(companion.id));
    attack.isplayer = companion.isplayer;
    return SkillUtils.formatSkillData(
      attack,
      (cast && looks[cast.id]) ?? StaticData.SHIKIGAMI_SKILL_GENRE[companion.id],
    );
  }

  /** Each slot has one record, which is filled anew for every attack. */
  getAttackVoByIndex(slot: number): AttackVO {
    const attack = this.attacks.get(slot) ?? new AttackVO();
    this.attacks.set(slot, attack);
    return attack;
  }

  getCommSkill(family: number, temp: SkillTemp): SkillAttackVO {
    const skill = this.commSkills.get(family) ?? new SkillAttackVO();
    this.commSkills.set(family, skill);
    return skill.temp === temp ? skill : SkillUtils.temp2svo(temp, skill);
  }

  /** The most wanted first. */
  protected abstract skillsOf(companion: ShikigamiVo): readonly (SkillAttackVO | undefined)[];

  private plainSkillOf({ subType, life_grade }: ShikigamiVo): SkillAttackVO | undefined {
    const card = cardRow(subType);
    const temp = card && skillTempOf(presentRow(card, life_grade).skillid);
    return temp && this.getCommSkill(SkillUtils.getSonTypeByTemp(temp), temp);
  }
}

/** The row that a column of the upgrade table names, if it names one. */
export function skillTempOf(id: number | string | undefined): SkillTemp | undefined {
  return id ? TemplateManager.getSkillTempById(Number(id)) : undefined;
}
